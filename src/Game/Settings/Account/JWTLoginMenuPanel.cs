namespace Orvane.Game.Settings.Account;

/// <summary>Asks for the password of an address again when the stored session is refused.</summary>
[Template("JWTLoginPanel")]
public sealed class JWTLoginMenuPanel : MenuPanel<string>;
