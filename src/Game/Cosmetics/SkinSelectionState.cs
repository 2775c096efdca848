namespace Orvane.Game.Cosmetics;

/// <summary>What an entry of a list of skins is to the player.</summary>
public enum SkinSelectionState
{
    Unselected = 0,
    Selected = 1,

    /// <summary>The skin is in use.</summary>
    Current = 2,
}
