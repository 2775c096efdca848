namespace Orvane.Game.Home.Menus.Skins;

/// <summary>A look that something could have. Without a skin it is its own.</summary>
public sealed record SkinChoice(IDressingRoom Wearer, Skin? Skin);
