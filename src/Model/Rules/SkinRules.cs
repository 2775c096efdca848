using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules;

/// <summary>
/// What a set of skins shows in place of a picture. A reference of 0 stands for any design; a skin may be for one race only.
/// </summary>
public static class SkinRules
{
    /// <summary>Some sets can only be won, and one that waits for approval can't be had yet.</summary>
    public static bool IsForSale(this SkinSet set) => set is { CanBePurchased: true, ApprovalFlags: MissionDesignStatus.Published };

    /// <summary>Whether somebody has what the set and the skin itself ask for.</summary>
    public static bool IsFor(this Skin skin, Predicate<string> meets) =>
        meets(skin.RequirementString ?? "") && skin.SkinSet?.IsFor(meets) != false;

    public static bool IsFor(this SkinSet set, Predicate<string> meets) => meets(set.RequirementString ?? "");

    /// <summary>What the skins of an item are made for: its missile, its craft, or the item itself.</summary>
    public static (SkinType Type, int ReferenceId) WornBy(ItemDesign design) => design.ItemType switch
    {
        ItemType.Missile => (SkinType.MissileSkin, design.MissileDesignId),
        ItemType.Craft => (SkinType.CraftSkin, design.CraftDesignId),
        _ => (SkinType.ItemSkin, design.ItemDesignId),
    };

    /// <summary>An improved item also wears what was made for the simpler ones.</summary>
    public static IEnumerable<(SkinType Type, int ReferenceId)> WornByLine(ItemDesign design) =>
        Chains.From(design, static step => step.ParentDesign).Select(WornBy);

    public static Skin? ForSprite(this IEnumerable<Skin> skins, SpriteType type, int skinSetId, int originalSpriteId,
        int referenceId, int raceId) =>
        skins.Fitting(type, skinSetId, referenceId, raceId).FirstOrDefault(skin => skin.OriginalSpriteId == originalSpriteId);

    public static Skin? ForAnimation(this IEnumerable<Skin> skins, SpriteType type, int skinSetId, int originalAnimationId,
        int referenceId, int raceId) =>
        skins.Fitting(type, skinSetId, referenceId, raceId).FirstOrDefault(skin => skin.OriginalAnimationId == originalAnimationId);

    private static IEnumerable<Skin> Fitting(this IEnumerable<Skin> skins, SpriteType type, int skinSetId, int referenceId, int raceId) =>
        skins.Where(skin => skinSetId != 0 && skin.SkinSetId == skinSetId && skin.SpriteType == type
            && (referenceId == 0 || skin.ReferenceId == referenceId) && (skin.RaceId is null or 0 || skin.RaceId == raceId));
}
