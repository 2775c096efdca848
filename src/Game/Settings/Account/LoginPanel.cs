namespace Orvane.Game.Settings.Account;

/// <summary>Asks for e-mail and password.</summary>
public sealed class LoginPanel : Component
{
    /// <summary>Clears the fields. The panel's object is for the caller to show.</summary>
    public void ShowLogin(Action? cancelAct = null) => Pending.Note();
}
