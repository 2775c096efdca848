namespace Orvane.Game.Home.Scene.Status;

/// <summary>Hull, shield, energy or evasion as a bar of points.</summary>
public sealed class StatusBarPanel : Component;
