namespace Orvane.Game.Settings.Account;

/// <summary>The agreement that players of the regional edition see first.</summary>
public sealed class PrivacyTermsPanel : Component
{
    /// <summary>The callback gets the answer.</summary>
    public void InitPanel(Action<bool>? callback) => Pending.Note();
}
