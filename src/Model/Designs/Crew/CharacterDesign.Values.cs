using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Crew;

public sealed partial class CharacterDesign
{
    private Link<SpriteDesign> profile;
    private Link<CollectionDesign> collection;

    public SpriteDesign? ProfileSprite => profile.Get(ProfileSpriteId);
    public CollectionDesign? CollectionDesign => collection.Get(CollectionDesignId);

    /// <summary>The member has a place for that kind of equipment.</summary>
    public bool CanWear(ItemSubType kind) => (int)kind is > 0 and < 64 && (EquipmentMask & (int)kind) != 0;

    /// <summary>The first designs are the captains with whom a game begins.</summary>
    public bool IsCaptain => CharacterDesignId < 7 || (Flags & (int)CharacterDesignFlagType.IsCaptain) != 0;

    public int RidudivValue => Rarity switch
    {
        Rarity.Common => 20,
        Rarity.Elite => 100,
        Rarity.Unique => 300,
        Rarity.Epic => 1000,
        Rarity.Hero or Rarity.Special => 2800,
        Rarity.Legendary => 4500,
        _ => 0,
    };
}
