namespace Orvane.Game.Cosmetics.PlayerSkins;

/// <summary>By what the sets of other captains are sorted.</summary>
public enum UGCSortFilter
{
    Newest = 0,
    SkinName = 1,
    Popularity = 2,
    Creator = 3,
    Owned = 4,
}
