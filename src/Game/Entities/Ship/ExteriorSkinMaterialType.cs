namespace Orvane.Game.Entities.Ship;

/// <summary>How a hull's skin is drawn.</summary>
public enum ExteriorSkinMaterialType
{
    ShareWithShip = 0,
    UberRainbow = 1,
}
