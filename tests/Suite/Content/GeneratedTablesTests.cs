/*
 * Compares the generator's output with the tables on disk, so that a hand edit, or a generator
 * changed without a new run, fails with the file and line.
 */
using Halvex.Forge.Tables;

namespace Halvex.Tests.Content;

public class GeneratedTablesTests
{
    [Fact]
    public void The_committed_tables_are_what_the_forge_writes()
    {
        var differences = Generator.Files().Select(FirstDifference).OfType<string>().ToList();

        Assert.True(differences.Count == 0, $"""
            {string.Join('\n', differences)}
            These files are generated, and an edit by hand is lost at the next run. Make the change in forge/Tables, then:
            dotnet run -c Release --project forge/Tables
            """);
    }

    static string? FirstDifference(TableFile file)
    {
        // CRLF from a checkout must not count as a difference.
        var committed = File.ReadAllText(TableFile.PathOf(file.Name)).ReplaceLineEndings("\n");
        var same = committed.AsSpan().CommonPrefixLength(file.Text);
        return committed == file.Text ? null : $"{file.Name} line {committed.AsSpan(0, same).Count('\n') + 1} is not what the forge writes";
    }
}
