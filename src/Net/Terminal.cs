using System.Text;

namespace Halvex.Net;

/// <summary>Where the program was started. It may be closed by now, or a file on a full disk: what can't be written there is lost, and nothing else.</summary>
public sealed class Terminal(TextWriter output) : TextWriter
{
    /// <summary>Both programs begin with this.</summary>
    public static void Outlive()
    {
        Console.SetOut(new Terminal(Console.Out));
        Console.SetError(new Terminal(Console.Error));
    }

    public override Encoding Encoding => output.Encoding;

    public override void Write(char letter) => Write($"{letter}");

    public override void WriteLine(string? text) => Write(text + Environment.NewLine);

    public override void Write(string? text)
    {
        try
        {
            output.Write(text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Nobody reads it.
        }
    }
}
