namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>The prize wheel, a page of the window of offers.</summary>
public sealed partial class StarrySkyTreasurePanel : Component;
