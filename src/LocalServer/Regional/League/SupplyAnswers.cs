using System.Globalization;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.League;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What arrives each day for the ships of the league's ladder. Whoever comes by on a day gets its supplies; a missed day's can be
/// sent again for a fee.
/// </summary>
internal static class SupplyAnswers
{
    private const int MostThings = 100;

    /// <summary>Brings today's supplies aboard, once. The game asks for its ship before it asks for them.</summary>
    public static void Arrive(Player player)
    {
        if (player.League != (int)ChinaLeagueGameType.LeagueGame
            || Campaigns.Find(player, ChinaLeagueGameType.LeagueGame) is not { } campaign) return;
        if (!campaign.SuppliedDays.Contains(player.Now.Day)) Bring(player, campaign, player.Now.Day);
    }

    /// <summary>All that this season has brought so far, for a ship that has just been copied.</summary>
    public static void BringAgain(Player league)
    {
        if (league.League == (int)ChinaLeagueGameType.LeagueGame
            && Campaigns.Find(league, ChinaLeagueGameType.LeagueGame) is { } campaign)
            foreach (int day in campaign.SuppliedDays) Unload(league, day);
    }

    /// <summary>Whoever is in the league at midnight asks for the new day's supplies with this.</summary>
    [Serves("/WebApi/LeagueService/GetDailySuppliesSetting")]
    private static Reply List(Player player)
    {
        if (player.LayoutsIn((int)ChinaLeagueGameType.LeagueGame).Count > 0) Arrive(player.In((int)ChinaLeagueGameType.LeagueGame));
        ChinaLeagueData ladder = LeagueSeason.Ladder(player.World);
        Campaign? campaign = Campaigns.Find(player, ChinaLeagueGameType.LeagueGame);
        return new(campaign == null ? [] : Enumerable.Range(1, ladder.EndTimeDate.Day).Select(day => Show(player, ladder, campaign, day)));
    }

    [Serves("/WebApi/LeagueService/SupplementalCollectDailySupplies", Root = "CollectTaskCompletion")]
    private static Reply SendAgain(Player player, int argument)
    {
        ChinaLeagueData ladder = LeagueSeason.Ladder(player.World);
        Campaign campaign = Campaigns.Of(player, ChinaLeagueGameType.LeagueGame);
        if (StateOf(player, campaign, argument) != DailySuppliesSetting.Missed)
            throw new Refusal("You haven't missed anything on this day.");
        player.Pay(LeaguePurse.Some(ladder.ReissueCurrencyItemDesignId, ladder.ReissueCurrencyItemAmount));
        Cargo sent = Bring(player.In((int)ChinaLeagueGameType.LeagueGame), campaign, argument);
        return new Reply().With("Items", sent.Items).With("Rooms", sent.Rooms).With("Characters", sent.Crew);
    }

    private static int StateOf(Player player, Campaign campaign, int day) =>
        campaign.SuppliedDays.Contains(day) ? DailySuppliesSetting.Received
        : day >= campaign.JoinDate.Day && day < player.Now.Day ? DailySuppliesSetting.Missed : 0;

    private static DailySuppliesSetting Show(Player player, ChinaLeagueData ladder, Campaign campaign, int day)
    {
        Player league = player.LayoutsIn((int)ChinaLeagueGameType.LeagueGame).Count > 0
            ? player.In((int)ChinaLeagueGameType.LeagueGame) : player;
        // What has come stays what it was, however the ship has grown since.
        int level = campaign.SuppliedLevels.ElementAtOrDefault(campaign.SuppliedDays.IndexOf(day)) is > 0 and var then
            ? then : LevelOf(league);
        SupplyDay supplies = Of(league.World, day, level);
        DailySuppliesSetting shown = new()
        {
            DailySuppliesSettingId = day.ToString(CultureInfo.InvariantCulture),
            ReissueCurrencyItemAmount = ladder.ReissueCurrencyItemAmount,
            StartTimeDate = ladder.StartTimeDate.AddDays(day - 1),
            EndTimeDate = ladder.StartTimeDate.AddDays(day),
            State = StateOf(player, campaign, day),
        };
        // Numbers that nothing aboard has.
        int number = -day * MostThings;
        shown.TheCharacters.AddRange(supplies.CharacterDesignIds.Select(design =>
            new OvMainCharacter { CharacterId = number++, CharacterDesignId = design, Level = 1 }));
        shown.TheRooms.AddRange(RoomsOf(league.World, supplies, level)
            .Select(design => new OvMainRoom { RoomId = number++, RoomDesignId = design }));
        shown.TheItems.AddRange(Goods(supplies)
            .Select(entry => new OvMainItem { ItemId = number++, ItemDesignId = entry.resourceId, Quantity = entry.quantity }));
        return shown;
    }

    /// <summary>Brings the supplies to each ship that the player has there, and tells what came to the one in use.</summary>
    private static Cargo Bring(Player league, Campaign campaign, int day)
    {
        campaign.SuppliedDays.Add(day);
        // A season that began with an older server has none for its first days.
        while (campaign.SuppliedLevels.Count < campaign.SuppliedDays.Count) campaign.SuppliedLevels.Add(LevelOf(league));
        league.Save(campaign);
        foreach (Layout other in league.LayoutsIn(league.League).Where(static layout => !layout.IsInUse))
            Unload(league.World.InLayout(other), day);
        return Unload(league, day);
    }

    private static Cargo Unload(Player league, int day)
    {
        int level = LevelOf(league);
        SupplyDay supplies = Of(league.World, day, level);
        OvShip ship = league.Get<OvShip>();
        return new([.. supplies.CharacterDesignIds.Select(design => Shipyard.TakeAboard(league, design))],
            [.. RoomsOf(league.World, supplies, level).Select(Store)],
            [.. Goods(supplies).Select(Stow)]);

        OvMainRoom Store(int design)
        {
            OvMainRoom room = league.Save(
                new OvMainRoom { RoomDesignId = design, ShipId = ship.ShipId, ServerRoomStatus = RoomStatus.Inventory });
            Shipyard.Order(league, room, FirstOrders.Of(room.RoomDesign!));
            return room;
        }

        OvMainItem Stow(OvResourceGroup entry)
        {
            OvMainItem told = ((OvMainItem)league.Receive(entry, Rest.Comes)).Copy();
            told.Quantity = entry.quantity;
            return told;
        }
    }

    private static IEnumerable<OvResourceGroup> Goods(SupplyDay day) =>
        OvResourceGroup.ParseRewardStrings(day.RewardString).Where(static entry => entry.resourceType == CurrencyType.Item);

    private static int LevelOf(Player league) => league.Ship.ShipDesign!.ShipLevel;

    private static SupplyDay Of(World world, int day, int shipLevel) => world.Tables.All<SupplyDay>()
        .Where(supplies => supplies.Day == day && supplies.ShipLevel <= shipLevel)
        .MaxBy(static supplies => supplies.ShipLevel)!;

    private static IEnumerable<int> RoomsOf(World world, SupplyDay supplies, int shipLevel) => supplies.RoomDesignIds.Select(first =>
        world.Tables.All<RoomDesign>()
            .Where(room => room.RootRoomDesignId == first && room.MinShipLevel <= shipLevel)
            .MaxBy(static room => room.Level)!.RoomDesignId);

    private readonly record struct Cargo(List<OvMainCharacter> Crew, List<OvMainRoom> Rooms, List<OvMainItem> Items);
}
