namespace Orvane.Game.Gallery.Lists;

public sealed record LockerThing(string Name, int Place);
