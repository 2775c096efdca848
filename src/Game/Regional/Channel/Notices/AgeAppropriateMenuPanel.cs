namespace Orvane.Game.Regional.Channel.Notices;

/// <summary>For whom the game is, as the law wants it to be said.</summary>
public sealed class AgeAppropriateMenuPanel : MenuPanel;
