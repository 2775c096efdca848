/*
 * Carries a scale and a position as one immutable value, compared by content.
 */
namespace Orvane.Game.Engine.Shared;

public readonly record struct ScaleAndPos(Vector2 Scale, Vector2 Position);
