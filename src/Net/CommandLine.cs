using System.CommandLine;
using System.CommandLine.Help;

namespace Halvex.Net;

/// <summary>How both programs, the game and the backend, take their arguments.</summary>
public static class CommandLine
{
    const int Mistake = 2;

    /// <summary>Runs the command, or tells what is wrong with the arguments. Gives the program's exit code. The appendix follows the usage.</summary>
    public static int Run(this RootCommand command, string[] arguments, Func<ParseResult, int> action, string appendix = "")
    {
        command.SetAction(action);
        var given = command.Parse(arguments, new() { ResponseFileTokenReplacer = null });
        if (given.Errors is not [var mistake, ..])
            return given.Action is HelpAction ? Usage(Console.Out, 0) : given.Invoke(new() { EnableDefaultExceptionHandler = false, ProcessTerminationTimeout = null });

        Console.Error.WriteLine(mistake.Message + Environment.NewLine);
        return Usage(Console.Error, Mistake);

        int Usage(TextWriter output, int code)
        {
            command.Parse("--help").Invoke(new() { Output = output });
            output.Write(appendix);
            return code;
        }
    }

    /// <summary>An argument that names a folder, which is made later unless it must exist.</summary>
    public static Argument<string> Folder(string name, string description, bool mustExist = false)
    {
        var folder = new Argument<string>(name) { Description = description };
        folder.Validators.Add(result =>
        {
            if (result.Tokens is [{ Value: var path }] && Objection(path, mustExist) is { } objection)
                result.AddError(objection);
        });
        return folder;
    }

    static string? Objection(string path, bool mustExist) =>
        string.IsNullOrWhiteSpace(path) ? "A folder's name can't be empty."
        : path.StartsWith('-') ? $"There is no option {path}."
        : File.Exists(path) ? $"{path} is a file, not a folder."
        : mustExist && !Directory.Exists(path) ? $"There is no folder {path}."
        : null;
}
