using System.Globalization;
using Orvane.Headless;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.ServerTests.Home;

/// <summary>
/// A new player who looks in every five minutes, wins a battle each time, and spends everything at once on the next hull. Nobody gets
/// there sooner, so the prices and times of the tables must hold them back for most of the time that the journey is planned to take.
/// </summary>
public sealed class JourneyTests
{
    private const int Minerals = 3, MiningLaser = 6, Box = (int)DailyRewardStatus.Box;
    private const int FirstWins = 3;

    private static readonly TimeSpan visit = TimeSpan.FromMinutes(5);

    /// <summary>Ship levels 2, 3 and 4. Others take about 20 minutes, 5 hours and two days.</summary>
    private static readonly TimeSpan[] soonest = [TimeSpan.FromMinutes(5), TimeSpan.FromHours(1), TimeSpan.FromHours(4)];

    /// <summary>What the first two missions bring.</summary>
    private static readonly int[] missions = [1000, 800];

    private readonly Player player = Player.New();

    private OvShip Ship => player.Get<OvShip>();
    private ShipDesign Hull => player.See(owner => owner.World.Get<ShipDesign>(owner.Get<OvShip>().ShipDesignId));

    [Fact]
    public void A_captain_who_spends_everything_at_once_has_a_larger_ship_a_little_earlier_but_not_in_a_minute()
    {
        player.Play();
        Ask("/WebApi/CreateUserAndAI/SetUserInfoAndCreateShip", ("genderType", GenderType.Male), ("raceType", 1),
            ("starshipName", "Greedy Pim"), ("shipDesignId", 101));
        foreach (int row in new[] { 0, 5 })
            Ask("/RoomService/BuyRoom2", ("roomDesignId", MiningLaser), ("column", 3), ("row", row), ("constructionStartDate", ""));
        List<TimeSpan> reached = [];
        for (TimeSpan played = default; reached.Count < soonest.Length && played < TimeSpan.FromDays(3); played += visit)
        {
            Earn((int)(played / visit));
            Spend();
            if (Hull.ShipLevel > reached.Count + 1) reached.Add(played);
            player.Clock.Move(visit);
        }
        Assert.Equal(soonest.Length, reached.Count);
        Assert.All(reached.Zip(soonest), static level => Assert.InRange(level.First, level.Second, 3 * level.Second));
    }

    private void Earn(int battles)
    {
        Ask("/RoomService/CollectAllResources", ("itemType", ItemType.None), ("collectDate", Date(player.Now)));
        Ask("/UserService/CollectDailyReward2", ("dailyRewardStatus", Box), ("argument", 0));
        Ask("/UserService/AddRidudiv2", ("quantity", 1));
        if (battles == 0) return;
        int loot = battles <= missions.Length ? missions[battles - 1] : 120 * Hull.ShipLevel;
        player.Do(owner => owner.Receive(new(CurrencyType.Mineral, loot), Rest.Lost));
        if (battles <= FirstWins) player.Do(owner => owner.Receive(new(CurrencyType.Ridudiv, 1), Rest.Comes));
    }

    /// <summary>Everything is tried, and the server refuses what can't be paid.</summary>
    private void Spend()
    {
        if (Ship.UpgradeShipDesignId == 0)
        {
            int hull = Ship.ShipDesignId;
            ShipDesign next = player.See(owner =>
                owner.World.Tables.All<ShipDesign>().First(design => design.RequiredShipDesignId == hull));
            int missing = next.UpgradeCost[0].quantity - player.All<OvMainItem>().Find(item => item.ItemDesignId == Minerals)!.Quantity;
            if (missing > 0) Ask("/UserService/ConvertRidudivToItem", ("itemDesignId", Minerals), ("itemQuantity", missing));
            Ask("/ShipService/UpgradeShip", ("shipDesignId", next.ShipDesignId));
        }
        if (Ship.UpgradeShipDesignId == 0) return;
        Ask("/ShipService/SpeedUpShipConstructionUsingBoostGauge", ("shipId", Ship.ShipId));
        Ask("/ShipService/SpeedUpShipUpgradeUsingCredits2", ("shipId", Ship.ShipId));
    }

    private void Ask(string path, params IEnumerable<(string, object)> values) => player.Ask(path, values);

    private static string Date(DateTime time) => time.ToString("yyyy-MM-ddTHH:mm:ss", CultureInfo.InvariantCulture);
}
