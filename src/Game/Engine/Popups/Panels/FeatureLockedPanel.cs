namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>Says why a feature is closed, and takes the code that opens it.</summary>
public sealed class FeatureLockedPanel : Component
{
    /// <summary>The panel waits for a code.</summary>
    public bool IsCodeVerification { get; private set; }

    public void SetContent(string title, string desc, string buttonText, Action? action, Action<bool>? closeAction, bool codeVerification,
        Action<string, Action<OvServerMessage?>>? newVerificationAction)
    {
        Pending.Note();
        IsCodeVerification = codeVerification;
    }

    /// <summary>Closes the panel, or tells why the code is wrong.</summary>
    public void VerificationCompleted(OvServerMessage? error) => Pending.Note();

    public void ForceClosePanel() => Pending.Note();
    public void ClosePanel() => Pending.Note();
}
