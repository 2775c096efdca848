using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>A computer that keeps the addresses it was to open, and the notes it was to show.</summary>
public sealed class PlainDevice : IDevice
{
    public List<string> Opened { get; } = [];
    public List<string> Notes { get; } = [];
    public string Model => "Bench";
    public string System => "Test ground";
    public string Locale { get; set; } = "en-US";
    public string Clipboard { get; set; } = "";
    public float KeyboardShare { get; set; }

    public void HideKeyboard() => KeyboardShare = 0;

    public bool Open(string address)
    {
        Opened.Add(address);
        return true;
    }

    public bool Notify(string title, string text)
    {
        Notes.Add($"{title}: {text}");
        return true;
    }
}
