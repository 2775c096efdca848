/*
 * Pairs a thing's name with its place in a record, so two with the same name and place count as
 * equal.
 */
namespace Orvane.Game.Engine.Gallery.Lists;

public sealed record LockerThing(string Name, int Place);
