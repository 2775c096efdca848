/*
 * Turns an entry of a reward or cost, which is a currency type with an id and a quantity, into
 * names, colors and pictures. The type decides which design table the id refers to; the design
 * found there gives a sprite id, and PictureOf turns that into a sprite. Types without a design of
 * their own fall through to the fixed icons of Sign. Lookups go through Lookups.Current and
 * GameHooks.Current at the time of the call, so the same entry can look different once those
 * change. A missing design travels on as null until a method replaces it or returns it.
 */
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>How an entry of a reward or a cost is shown.</summary>
public static partial class RewardExtensions
{
    /// <summary>That of the ridudiv with which the player pays: their own, or the fleet's.</summary>
    public static SpriteDesign? RidudivSign => SpriteManager.GetSpriteByKey(GameHooks.Current.SpendsForFleet ? "iconCash2" : "iconCash");

    /// <summary>
    /// The members are called on the entry as if they were its own. They read its fields at once,
    /// so the entry must not be null.
    /// </summary>
    extension(OvResourceGroup entry)
    {
        // An id of 0 gives the plural for things such as items, and an id that isn't found gives
        // an "Unknown" name.
        public string GetRewardName() => CurrencyNames.GetNameForCurrencyTypeAndId(entry.resourceType, entry.resourceId);

        /// <summary>"300 Minerals", but "4x Opera Glasses": a thing of the tables has the name of one. The number can stand out.</summary>
        public string GetCountedName(string? color = null)
        {
            // The "x" marks a count of one particular thing. Four items with an id give "4x", but
            // with id 0 they give "4", as the name is then the plural "Items". Gas and minerals go
            // without it even when they carry an id.
            string number = entry.quantity.ToWholeString()
                + (entry.resourceId > 0 && entry.resourceType is not (CurrencyType.Gas or CurrencyType.Mineral) ? "x" : "");
            // Only the number and its "x" are colored: "red" gives "<color=red>4x</color>" before
            // the name.
            return $"{(color == null ? number : $"<color={color}>{number}</color>")} {entry.GetRewardName()}";
        }

        // Ignores the id and doesn't translate, so an item gives an empty text here.
        public string GetRawRewardName() => CurrencyNames.RawNameOf(entry.resourceType);

        /// <summary>Null for what isn't rare in its own way.</summary>
        public Rarity? GetRarity() => entry.resourceType switch
        {
            CurrencyType.Item => Find<ItemDesign>(entry.resourceId)?.Rarity,
            CurrencyType.Character => Find<CharacterDesign>(entry.resourceId)?.Rarity,
            CurrencyType.CharacterId => Find<OvCharacter>(entry.resourceId)?.CharacterDesign?.Rarity,
            _ => null,
        };

        // White covers both currencies and designs that aren't found; a rarity outside the known
        // range gets the grey of RarityColor instead.
        public Color GetRarityColor() => entry.GetRarity()?.RarityColor() ?? Color.White;

        /// <summary>The large picture.</summary>
        public SpriteDesign? GetProfileSpriteForReward() => entry.resourceType switch
        {
            CurrencyType.Ridudiv => SpriteManager.GetSpriteByKey(GameHooks.Current.SpendsForFleet ? "iconCash2" : "inAppPurchaseRiduDiv_1"),
            CurrencyType.Item => PictureOf(Find<ItemDesign>(entry.resourceId)?.LogoSpriteId),
            CurrencyType.Room => PictureOf(Find<RoomDesign>(entry.resourceId)?.ImageSpriteId),
            CurrencyType.Character => PictureOf(Find<CharacterDesign>(entry.resourceId)?.ProfileSpriteId),
            CurrencyType.CharacterId => Find<OvCharacter>(entry.resourceId)?.ProfileSprite,
            _ => entry.GetSpriteForReward(),
        };

        /// <summary>The small picture; null for a thing that the tables do not know.</summary>
        public SpriteDesign? GetSpriteForReward() => entry.resourceType switch
        {
            CurrencyType.Item => PictureOf(Find<ItemDesign>(entry.resourceId)?.ImageSpriteId),
            CurrencyType.Room => Sign(entry.resourceId),
            CurrencyType.RoomId =>
                Sign(Lookups.Current.PlayerShip?.Rooms.FirstOrDefault(room => room.RoomId == entry.resourceId)?.RoomDesignId),
            CurrencyType.Situation => PictureOf(Find<SituationDesign>(entry.resourceId)?.IconSpriteId),
            CurrencyType.Skin => PictureOf(Find<SkinSet>(entry.resourceId)?.SpriteId),
            CurrencyType.Research => PictureOf(Find<ResearchDesign>(entry.resourceId)?.ImageSpriteId),
            CurrencyType.Character => FaceOf(Find<CharacterDesign>(entry.resourceId)),
            CurrencyType.CharacterId => FaceOf(Find<OvCharacter>(entry.resourceId)?.CharacterDesign),
            _ => entry.resourceType.Sign,
        };
    }

    /// <summary>
    /// Asked directly for a type that has designs, such as Item, this gives the unknown icon;
    /// GetSpriteForReward handles those types before it comes here.
    /// </summary>
    extension(CurrencyType currency)
    {
        /// <summary>The small picture of what has no design of its own.</summary>
        public SpriteDesign? Sign => currency switch
        {
            CurrencyType.Gas => SpriteManager.GetSpriteByKey("iconFuel"),
            CurrencyType.Mineral => SpriteManager.GetSpriteByKey("iconMineral"),
            CurrencyType.Ridudiv => RidudivSign,
            CurrencyType.Supply => SpriteManager.GetSpriteByKey("Supply_Icon"),
            CurrencyType.Points or CurrencyType.PurchasePoints => SpriteManager.GetSpriteByKey("Tour_Point_Icon"),
            CurrencyType.Score => SpriteManager.GetSpriteByKey("TourPoint_Star_icon"),
            CurrencyType.XP => SpriteManager.GetSpriteByKey("Training_XP_icon"),
            CurrencyType.PassPoints => SpriteManager.GetSpriteByKey("BF_Point"),
            _ => SpriteManager.GetSpriteByKey("unknown_Item_icon"),
        };
    }

    /// <summary>The question whether the player wants the reward for that price, with places for both pictures.</summary>
    public static string GetRewardRidudivCostString(OvResourceGroup rewardObject, OvResourceGroup costObject) =>
        "Acquire {0}{1} {2} using {3}{4} {5}?".Translate(
            PlaceFor(rewardObject, "[reward-sprite] "), rewardObject.quantity.ToWholeString(), rewardObject.GetRewardName(),
            PlaceFor(costObject, "[cost-sprite] "), costObject.quantity.ToWholeString(), costObject.GetRewardName())
        + GameHooks.Current.TellOfWaiting(rewardObject);

    /// <summary>
    /// The mark brings its own trailing space, so the sentence closes up without a picture:
    /// "Acquire [reward-sprite] 5 Minerals" becomes "Acquire 5 Minerals".
    /// </summary>
    private static string PlaceFor(OvResourceGroup entry, string place) => entry.GetSpriteForReward() == null ? "" : place;

    /// <summary>
    /// Takes a nullable id so that callers can pass on the result of a failed lookup; null then
    /// skips the sprite manager.
    /// </summary>
    private static SpriteDesign? PictureOf(int? spriteId) => spriteId is { } id ? SpriteManager.Instance.GetSpriteById(id) : null;

    /// <summary>
    /// Expects the id of a room's design, not of a built room, which is why RoomId entries first
    /// search the player's ship. If that finds nothing, the null becomes id 0.
    /// </summary>
    private static SpriteDesign? Sign(int? roomDesignId) => PictureOf(Find<RoomDesign>(roomDesignId ?? 0)?.LogoSpriteId);

    /// <summary>
    /// The first of the character's parts stands for the face, so their order matters. No design or
    /// no parts gives null.
    /// </summary>
    private static SpriteDesign? FaceOf(CharacterDesign? design) => PictureOf(design?.CharacterParts.FirstOrDefault()?.StandardSpriteId);

    /// <summary>
    /// Callers follow this with "?.", since an id may have no match.
    /// </summary>
    private static T? Find<T>(int id) where T : OvObject, new() => Lookups.Current.Find<T>(id);
}
