namespace Orvane.Game.Visuals.Ship;

/// <summary>The part of a room that shows on the hull, with its skin.</summary>
public sealed class RoomExterior : Component;
