namespace Orvane.Game.Settings.Account;

/// <summary>Asks for a phone number and the code that was sent there, for a reward.</summary>
public sealed class PhoneNumberAndCodePanel : MenuPanel
{
    /// <summary>Gets true when the reward was given.</summary>
    public void SetActionDel(Action<bool>? del) => Pending.Note();
}
