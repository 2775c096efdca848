namespace Orvane.Game.Settings.Account;

/// <summary>Asks for e-mail and password.</summary>
public sealed class LoginPanel : Component;
