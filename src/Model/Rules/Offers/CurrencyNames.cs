using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Offers;

/// <summary>What rewards and costs are called, in the player's language.</summary>
public static class CurrencyNames
{
    /// <summary>An id of 0 gives the name for things of that kind.</summary>
    public static string GetNameForCurrencyTypeAndId(CurrencyType currencyType, int resourceId = 0) => currencyType switch
    {
        CurrencyType.Item => NameOf(resourceId, "Items", "Unknown Item", Find<ItemDesign>(resourceId)?.ItemDesignName),
        CurrencyType.Character =>
            NameOf(resourceId, "Crews", "Unknown Crew", Find<CharacterDesign>(resourceId)?.CharacterDesignName),
        CurrencyType.Room => NameOf(resourceId, "Rooms", "Unknown Room", Find<RoomDesign>(resourceId)?.RoomName),
        CurrencyType.Research =>
            NameOf(resourceId, "Researches", "Unknown Research", Find<ResearchDesign>(resourceId)?.ResearchName),
        CurrencyType.Situation =>
            NameOf(resourceId, "Situations", "Unknown Situation", Find<SituationDesign>(resourceId)?.SituationName),
        CurrencyType.CharacterId => Find<OvCharacter>(resourceId)?.CharacterName ?? Translate("Unknown Crew"),
        CurrencyType.RoomId => Find<RoomDesign>(DesignOfRoom(resourceId))?.RoomName ?? Translate("Unknown Room"),
        CurrencyType.Skin when Find<SkinSet>(resourceId)?.SkinSetName is { Length: > 0 } name => name,
        _ => Translate(RawNameOf(currencyType)),
    };

    /// <summary>The fixed English name of a currency, to be part of a sentence that is translated as a whole; empty for things.</summary>
    public static string RawNameOf(CurrencyType currency) => currency switch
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

    /// <summary>Amounts within a sentence: "30,000 Gas, 2 Ridudiv".</summary>
    public static string List(params IEnumerable<OvResourceGroup> amounts) =>
        string.Join(", ", amounts.Where(static entry => entry.quantity > 0).Select(static entry =>
            Lookups.Current.Translate("{0} {1}", entry.quantity, GetNameForCurrencyTypeAndId(entry.resourceType, entry.resourceId))));

    private static string Translate(string text) => Lookups.Current.Translate(text);

    /// <summary>Names of designs are shown as they are stored.</summary>
    private static string NameOf(int id, string together, string unknown, string? name) =>
        id == 0 ? Translate(together) : name ?? Translate(unknown);

    private static int DesignOfRoom(int roomId) =>
        Lookups.Current.PlayerShip?.Rooms.FirstOrDefault(room => room.RoomId == roomId)?.RoomDesignId ?? 0;

    private static T? Find<T>(int id) where T : OvObject, new() => Lookups.Current.Find<T>(id);
}
