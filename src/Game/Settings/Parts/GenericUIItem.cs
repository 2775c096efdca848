namespace Orvane.Game.Settings.Parts;

/// <summary>An icon with a text.</summary>
public sealed class GenericUIItem : Component;
