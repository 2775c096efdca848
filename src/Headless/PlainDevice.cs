using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>A computer that keeps the addresses it was to open.</summary>
public sealed class PlainDevice : IDevice
{
    public List<string> Opened { get; } = [];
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
}
