namespace Orvane.Game.Regional.Channel.Notices;

/// <summary>Tells for which age the game is, as the law wants it.</summary>
public sealed class AgeAppropriateMenuPanel : MenuPanel;
