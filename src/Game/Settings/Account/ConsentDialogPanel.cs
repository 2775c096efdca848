namespace Orvane.Game.Settings.Account;

/// <summary>Asks whether ads may be fitted to the player.</summary>
public sealed class ConsentDialogPanel : Component;
