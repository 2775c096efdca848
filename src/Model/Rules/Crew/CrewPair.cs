using Orvane.Model.Records.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>Two crew members who would become one.</summary>
public readonly record struct CrewPair(OvCharacter First, OvCharacter Second)
{
    public bool CanMerge =>
        First.CharacterId != Second.CharacterId && AreFree && Locked == null && AreVeterans && AreNotSpecial && AreNotLegendary
        && AreOfOneRarity;

    /// <summary>Both are the player's own and have time.</summary>
    public bool AreFree => First.IsFree && Second.IsFree;

    /// <summary>Whom the player has locked as a favorite, so that nobody gives them up.</summary>
    public OvCharacter? Locked => First.IsFavourite ? First : Second.IsFavourite ? Second : null;

    public bool AreVeterans => First.Level >= CrewLevels.Highest && Second.Level >= CrewLevels.Highest;
    public bool AreNotSpecial => Rarity != Rarity.Special && RarityOf(Second) != Rarity.Special;
    public bool AreNotLegendary => Rarity < Rarity.Legendary && RarityOf(Second) < Rarity.Legendary;
    public bool AreOfOneRarity => Rarity == RarityOf(Second);

    /// <summary>The rarity of the first, which counts for the price.</summary>
    public Rarity Rarity => RarityOf(First);

    /// <summary>The rarity of whoever comes when the two retire.</summary>
    public Rarity PupilRarity => Rarity + 1;

    private static Rarity RarityOf(OvCharacter member) => member.CharacterDesign?.Rarity ?? Rarity.Common;
}
