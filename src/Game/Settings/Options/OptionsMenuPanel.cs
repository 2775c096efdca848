namespace Orvane.Game.Settings.Options;

/// <summary>Sound, language, account and help.</summary>
public sealed class OptionsMenuPanel : MenuPanel
{
    /// <summary>Turns to the page on which a new player gets an account.</summary>
    public void ShowRegisterMenu() => Pending.Note();
}
