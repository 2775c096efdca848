using System.Xml.Linq;
using Orvane.Game.Competition.Matchmaking.Starbase;
using Orvane.Game.Net.Account;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>Players who lead a fleet of their own.</summary>
public static class Fleets
{
    private const int StarbasePrice = 100_000, Reserve = 100_000, BestNeighbors = 1, ManyTrophies = 10_000;

    /// <summary>After so long enough neighbors have come.</summary>
    private static readonly TimeSpan recruiting = TimeSpan.FromDays(8);

    private static readonly TimeSpan building = TimeSpan.FromHours(2);

    /// <summary>Founds one, with the price from nowhere. The reply is the server's.</summary>
    public static XElement Found(this Player player, string name, bool isOpen = true)
    {
        player.Change<OvUser>(static user => user.Credits += FleetSizes.FoundingPrice);
        return player.Ask("/AllianceService/CreateAlliance2", ("allianceName", name),
            ("allianceSpriteId", player.See(static own => own.World.Setting.AllianceBadgeSpriteIds[^1])),
            ("minTrophyRequired", 0), ("requiresApproval", !isOpen));
    }

    /// <summary>
    /// Founds a fleet that has a starbase, and something to run it with. The server should have few other players: there aren't so
    /// many neighbors.
    /// </summary>
    public static void FoundStarbase(this Player player, string name)
    {
        Expect(player.Found(name));
        player.Clock.Move(recruiting);
        player.Ask("/AllianceService/ListUsers2", ("allianceId", player.Get<OvUser>().AllianceId), ("skip", 0), ("take", 1));
        player.Change<OvUser>(static user => user.Credits += StarbasePrice);
        Expect(player.Ask("/AllianceService/CreateStarbase", ("shipDesignId", StarbaseHulls.Sold), ("shipName", name),
            ("currencyType", CurrencyType.Ridudiv)));
        player.Clock.Move(building);
        player.FillReserves();
    }

    /// <summary>Joins the neighbors who have come furthest with their starbase.</summary>
    public static void JoinStarbase(this Player player)
    {
        player.Change<OvUser>(static user => user.Trophy = ManyTrophies);
        Expect(player.Ask("/AllianceService/JoinAlliance", ("allianceId", BestNeighbors)));
        player.Change<OvUser>(static user => user.AllianceMembership = AllianceMembership.Ensign);
        player.FillReserves();
    }

    /// <summary>From home to the helm of the fleet's starbase, as a member of that rank.</summary>
    public static Bench TakeHelm(this Player player, Bench game, AllianceMembership rank)
    {
        player.Change<OvUser>(user => user.AllianceMembership = rank);
        // What the game still asks about before would bring the old rank.
        game.Settle(1);
        game.Do(() =>
        {
            UserManager.Instance.user.AllianceMembership = rank;
            StarbaseActions.VisitStarbase();
        });
        game.Run(1);
        game.RunUntilHome();
        game.Run(1);
        return game;
    }

    private static void Expect(XElement reply)
    {
        if (reply.Refusal() is { } refusal) throw new BenchException(refusal);
    }

    /// <summary>The fleet gets ridudiv and supplies.</summary>
    private static void FillReserves(this Player player)
    {
        player.Change<OvUser>(static user => user.Credits += Reserve);
        player.Ask("/AllianceService/DonateRidudiv", ("quantity", Reserve));
        player.Do(static own => own.Receive(new(CurrencyType.Supply, Reserve), Rest.Comes));
    }
}
