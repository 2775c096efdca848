namespace Orvane.Game.Regional.Channel.Ciphers;

/// <summary>One half of a number, see <see cref="CompoundMath"/>.</summary>
public readonly record struct CompoundNumber(CompoundType Type, int Number);
