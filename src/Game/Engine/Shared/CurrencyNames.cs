namespace Orvane.Game.Engine.Shared;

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
        CurrencyType.CharacterId => Find<OvCharacter>(resourceId)?.CharacterName ?? "Unknown Crew".Translate(),
        CurrencyType.RoomId => Find<RoomDesign>(DesignOfRoom(resourceId))?.RoomName ?? "Unknown Room".Translate(),
        CurrencyType.Skin when Find<SkinSet>(resourceId)?.SkinSetName is { Length: > 0 } name => name,
        _ => RawNameOf(currencyType).Translate(),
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

    /// <summary>Names of designs are shown as they are stored.</summary>
    private static string NameOf(int id, string together, string unknown, string? name) =>
        id == 0 ? together.Translate() : name ?? unknown.Translate();

    private static int DesignOfRoom(int roomId) =>
        Lookups.Current.PlayerShip?.Rooms.FirstOrDefault(room => room.RoomId == roomId)?.RoomDesignId ?? 0;

    private static T? Find<T>(int id) where T : OvObject, new() => Lookups.Current.Find<T>(id);
}
