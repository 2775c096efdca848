namespace Orvane.Game.Adventure.Fights;

/// <summary>What a power does. The battle ends the turn before or after it; one that strikes leaves that to the blow.</summary>
public sealed record GroundEffect(Action<GroundCast> Act, bool EndsTurnFirst = false, bool IsBlow = false);
