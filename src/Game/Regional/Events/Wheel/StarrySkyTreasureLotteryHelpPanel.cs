namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>Explains the prize wheel.</summary>
public sealed class StarrySkyTreasureLotteryHelpPanel : MenuPanel;
