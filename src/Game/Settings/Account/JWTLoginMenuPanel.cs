namespace Orvane.Game.Settings.Account;

/// <summary>Asks for the password again when the stored session is refused.</summary>
public sealed class JWTLoginMenuPanel : MenuPanel
{
    public void SetEmailAddress(string email) => Pending.Note();
}
