namespace Orvane.Game.Entities.Rooms.Home;

/// <summary>A crate of salvage above its room.</summary>
public sealed class SalvageEntity : Component;
