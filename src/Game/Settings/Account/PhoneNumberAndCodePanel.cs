namespace Orvane.Game.Settings.Account;

/// <summary>Asks for a phone number and the code that was sent there.</summary>
public sealed class PhoneNumberAndCodePanel : MenuPanel;
