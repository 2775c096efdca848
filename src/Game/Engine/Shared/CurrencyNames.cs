using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Engine.Shared;

/// <summary>What rewards and costs are called, in the player's language.</summary>
public static class CurrencyNames
{
    /// <summary>For an id of 0, what such things are called together.</summary>
    public static string GetNameForCurrencyTypeAndId(CurrencyType currencyType, int resourceId = 0) => currencyType switch
    {
        CurrencyType.Gas => "Gas".Translate(),
        CurrencyType.Mineral => "Minerals".Translate(),
        CurrencyType.Ridudiv => "Ridudiv".Translate(),
        CurrencyType.Supply => "Supplies".Translate(),
        CurrencyType.Points or CurrencyType.PurchasePoints => "Reward Points".Translate(),
        CurrencyType.Score => "Score".Translate(),
        CurrencyType.XP => "Xp".Translate(),
        CurrencyType.PassPoints => "Season Points".Translate(),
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
        _ => "",
    };

    /// <summary>Names of designs are shown as they are stored.</summary>
    private static string NameOf(int id, string together, string unknown, string? name) =>
        id == 0 ? together.Translate() : name ?? unknown.Translate();

    private static int DesignOfRoom(int roomId) =>
        Lookups.Current.PlayerShip?.Rooms.FirstOrDefault(room => room.RoomId == roomId)?.RoomDesignId ?? 0;

    private static T? Find<T>(int id) where T : OvObject, new() => Lookups.Current.Find<T>(id);
}
