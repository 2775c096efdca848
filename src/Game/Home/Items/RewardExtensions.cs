using Orvane.Game.Adventure;
using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store;

namespace Orvane.Game.Home.Items;

/// <summary>How an entry of a reward or a cost is shown.</summary>
public static class RewardExtensions
{
    /// <summary>At the fleet's starbase it is the fleet's ridudiv that counts.</summary>
    public static SpriteDesign? RidudivSign => SpriteManager.GetSpriteByKey(UserManager.stationLogin ? "iconCash2" : "iconCash");

    extension(OvResourceGroup entry)
    {
        public string GetRewardName() => CurrencyNames.GetNameForCurrencyTypeAndId(entry.resourceType, entry.resourceId);

        /// <summary>The fixed English name of a currency, to be part of a sentence that is translated as a whole; empty for things.</summary>
        public string GetRawRewardName() => entry.resourceType switch
        {
            CurrencyType.Gas => "Gas",
            CurrencyType.Mineral => "Minerals",
            CurrencyType.Ridudiv => "Ridudiv",
            CurrencyType.Supply => "Supplies",
            CurrencyType.Points or CurrencyType.PurchasePoints => "Reward Points",
            CurrencyType.Score => "Score",
            CurrencyType.XP => "Xp",
            CurrencyType.PassPoints => "Season Points",
            CurrencyType.Skin => "Skin",
            _ => "",
        };

        public string GetFormatString() => "{0} " + entry.GetRawRewardName();

        /// <summary>A sentence with a place for the quantity.</summary>
        public string AsLocalizedString(string stringFormat) => stringFormat.Translate(entry.quantity);

        /// <summary>White for what isn't rare in its own way.</summary>
        public Color GetRarityColor() => entry.resourceType switch
        {
            CurrencyType.Item => ItemManager.Instance.GetItemDesignByID(entry.resourceId)?.Rarity.RarityColor(),
            CurrencyType.Character => CharacterManager.Instance.GetCharacterDesignByID(entry.resourceId)?.Rarity.RarityColor(),
            CurrencyType.CharacterId => CharacterManager.Instance.GetCharacterByID(entry.resourceId)?.CharacterDesign?.Rarity.RarityColor(),
            _ => null,
        } ?? Color.White;

        /// <summary>The large picture.</summary>
        public SpriteDesign? GetProfileSpriteForReward() => entry.resourceType switch
        {
            CurrencyType.Ridudiv => SpriteManager.GetSpriteByKey(UserManager.stationLogin ? "iconCash2" : "inAppPurchaseRiduDiv_1"),
            CurrencyType.Item => Find(ItemManager.Instance.GetItemDesignByID(entry.resourceId)?.LogoSpriteId),
            CurrencyType.Room => Find(RoomManager.Instance.GetRoomDesignById(entry.resourceId)?.ImageSpriteId),
            CurrencyType.Character => Find(CharacterManager.Instance.GetCharacterDesignByID(entry.resourceId)?.ProfileSpriteId),
            CurrencyType.CharacterId => CharacterManager.Instance.GetCharacterByID(entry.resourceId)?.ProfileSprite,
            _ => entry.GetSpriteForReward(),
        };

        /// <summary>The small picture; none for a thing that the tables do not know.</summary>
        public SpriteDesign? GetSpriteForReward() => entry.resourceType switch
        {
            CurrencyType.Gas => SpriteManager.GetSpriteByKey("iconFuel"),
            CurrencyType.Mineral => SpriteManager.GetSpriteByKey("iconMineral"),
            CurrencyType.Ridudiv => RidudivSign,
            CurrencyType.Supply => SpriteManager.GetSpriteByKey("Supply_Icon"),
            CurrencyType.Points or CurrencyType.PurchasePoints => SpriteManager.GetSpriteByKey("Tour_Point_Icon"),
            CurrencyType.Score => SpriteManager.GetSpriteByKey("TourPoint_Star_icon"),
            CurrencyType.XP => SpriteManager.GetSpriteByKey("Training_XP_icon"),
            CurrencyType.PassPoints => SpriteManager.GetSpriteByKey("BF_Point"),
            CurrencyType.Item => Find(ItemManager.Instance.GetItemDesignByID(entry.resourceId)?.ImageSpriteId),
            CurrencyType.Room => Sign(entry.resourceId),
            CurrencyType.RoomId => Sign(Array.Find(ShipManager.Instance.PlayerShip.Rooms, room => room.RoomId == entry.resourceId)?.RoomDesignId),
            CurrencyType.Situation => Find(SituationManager.Instance.GetSituationDesignById(entry.resourceId)?.IconSpriteId),
            CurrencyType.Skin => Find(SkinManager.Instance.GetSkinSetById(entry.resourceId)?.SpriteId),
            CurrencyType.Research => Find(ResearchManager.Instance.GetResearchDesignById(entry.resourceId)?.ImageSpriteId),
            CurrencyType.Character => Face(CharacterManager.Instance.GetCharacterDesignByID(entry.resourceId)),
            CurrencyType.CharacterId => Face(CharacterManager.Instance.GetCharacterDesignByID(
                CharacterManager.Instance.GetCharacterByID(entry.resourceId)?.CharacterDesignId ?? 0)),
            _ => SpriteManager.GetSpriteByKey("unknown_Item_icon"),
        };
    }

    /// <summary>The question whether the player wants the reward for that price, with places for both pictures.</summary>
    public static string GetRewardRidudivCostString(OvResourceGroup rewardObject, OvResourceGroup costObject) =>
        "Acquire {0}{1} {2} using {3}{4} {5}?".Translate(
            PictureOf(rewardObject, "[reward-sprite] "), rewardObject.quantity.ToWholeString(), rewardObject.GetRewardName(),
            PictureOf(costObject, "[cost-sprite] "), costObject.quantity.ToWholeString(), costObject.GetRewardName());

    private static string PictureOf(OvResourceGroup entry, string place) => entry.GetSpriteForReward() == null ? "" : place;

    private static SpriteDesign? Find(int? spriteId) => spriteId is { } id ? SpriteManager.Instance.GetSpriteById(id) : null;

    private static SpriteDesign? Sign(int? roomDesignId) => Find(RoomManager.Instance.GetRoomDesignById(roomDesignId ?? 0)?.LogoSpriteId);

    private static SpriteDesign? Face(CharacterDesign? design) => Find(design?.CharacterParts.FirstOrDefault()?.StandardSpriteId);
}
