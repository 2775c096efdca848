namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>Something that a list beside a button offers.</summary>
public sealed record DropdownEntry(int Index, string Title, SpriteDesign? Sprite);
