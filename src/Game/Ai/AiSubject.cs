namespace Orvane.Game.Ai;

/// <summary>What conditions can be about, such as the hit points of an enemy room.</summary>
public readonly record struct AiSubject(ConditionTypeCategory Category, ConditionTypeParameter Parameter);
