namespace Orvane.Game.Entities.Ship.Skins;

/// <summary>What a ship's skin has around it.</summary>
public enum SkinParticleType
{
    None = 0,
    Normal = 1,
    ColorFul = 2,
    Galaxy = 3,
    Lava = 4,
    Liquid = 5,

    /// <summary>Its colors, pictures and numbers come with the skin.</summary>
    LiquidTemplate = 6,

    /// <summary>Nothing around it: the hull itself has a rainbow.</summary>
    UberRainbow = 7,
}
