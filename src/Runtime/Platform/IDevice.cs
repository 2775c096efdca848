namespace Orvane.Runtime;

/// <summary>The player's computer, as far as the game needs to know it.</summary>
public interface IDevice
{
    string Model { get; }

    /// <summary>Name and version of the operating system.</summary>
    string System { get; }

    /// <summary>Language and country, such as "pt-BR"; the country may be missing.</summary>
    string Locale { get; }

    string Clipboard { get; set; }

    /// <summary>
    /// Shows a web page or begins a mail in the player's own programs.
    /// False when the address is of another kind or nothing opens it.
    /// </summary>
    bool Open(string address);

    /// <summary>Shows a note of the system's own, over whatever the player looks at. False when the system has no such thing.</summary>
    bool Notify(string title, string text);

    /// <summary>How much of the screen's height a keyboard on the screen covers; desktops have none.</summary>
    float KeyboardShare => 0;

    void HideKeyboard() { }
}
