/*
 * Checks which exit code the command line gives for sound and unsound arguments, and that output
 * to a failing terminal throws nothing.
 */
using System.CommandLine;
using Halvex.Net;

namespace Halvex.Tests;

public class CommandLineTests
{
    /// <summary>
    /// The 7 comes from the callback, so only that case reaches the program itself.
    /// </summary>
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

    [Fact]
    public void A_program_outlives_the_terminal_that_it_was_started_in()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there is a device that is always full.");
        // AutoFlush makes the write fail inside WriteLine.
        new Terminal(new StreamWriter("/dev/full") { AutoFlush = true }).WriteLine("Is anybody there?");
    }
}
