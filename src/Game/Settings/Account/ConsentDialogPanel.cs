namespace Orvane.Game.Settings.Account;

/// <summary>Asks for consent before the first video that brings a reward.</summary>
public sealed class ConsentDialogPanel : Component
{
    /// <summary>The player can agree after so many seconds. The action gets the answer.</summary>
    public void ShowConsentPanel(float delay = 0, Action<bool>? afterAction = null)
    {
        Pending.Note();
        afterAction?.Invoke(false);
    }
}
