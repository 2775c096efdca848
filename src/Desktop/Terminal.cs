using System.Text;

namespace Orvane.Desktop;

/// <summary>Where the game was started from. Somebody may close it and play on.</summary>
internal sealed class Terminal(TextWriter console) : TextWriter
{
    public override Encoding Encoding => console.Encoding;

    public override void Write(char value) => Write($"{value}");

    public override void Write(string? value)
    {
        try
        {
            console.Write(value);
        }
        catch (IOException)
        {
            // Nobody reads there any more.
        }
    }
}
