namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>Another player and their ship, as the player may look at them.</summary>
public sealed class InspectData;
