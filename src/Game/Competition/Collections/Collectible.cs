namespace Orvane.Game.Competition.Collections;

/// <summary>Something that can be collected, and whether the player has it.</summary>
public sealed record Collectible<T>(T Design, bool IsOwn);
