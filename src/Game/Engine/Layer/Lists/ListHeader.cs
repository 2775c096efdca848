namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>Marks what shows the header of a section.</summary>
public sealed class ListHeader : Component;
