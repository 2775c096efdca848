namespace Orvane.Game.Entities.Ship.Skins;

/// <summary>The kind of effect that a skin describes itself.</summary>
public enum MetaSkinType
{
    None = 0,
    Liquid = 1,
}
