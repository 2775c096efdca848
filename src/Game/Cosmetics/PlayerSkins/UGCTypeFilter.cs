namespace Orvane.Game.Cosmetics.PlayerSkins;

/// <summary>What the skins of other captains are for.</summary>
public enum UGCTypeFilter
{
    All = 0,
    Weapons = 1,
    Defense = 2,
    Support = 3,
    Resources = 4,
    Stickers = 5,
}
