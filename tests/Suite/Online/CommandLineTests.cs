using System.CommandLine;
using Halvex.Net;

namespace Halvex.Tests;

public class CommandLineTests
{
    [Theory]
    [InlineData(7, "saves")]
    [InlineData(0, "--help")]
    [InlineData(0, "--version")]
    [InlineData(2, "--fullscreen")]
    [InlineData(2, "")]
    [InlineData(2, "saves", "more")]
    [InlineData(2, "Halvex.Backend.dll")]   // a file
    public void Only_sound_arguments_start_the_program(int code, params string[] arguments) =>
        Assert.Equal(code, new RootCommand { CommandLine.Folder("folder", "") }.Run(arguments, _ => 7));
}
