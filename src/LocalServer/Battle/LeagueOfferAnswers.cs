using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Battles of the regional league. They begin at once, and nobody's home ship is harmed.</summary>
internal static class LeagueOfferAnswers
{
    private const int Brawl = 2;
    private const string Time = "clientDateTime key";

    /// <summary>For the place of somebody who stands higher.</summary>
    [Serves("/WebApi/BattleService/CreateLeagueBattle", Checksum = Time)]
    private static Reply Begin(Player player, int targetUserId, int gameTypeInt) => Begin(player.In(gameTypeInt), BattleType.NewLeague, targetUserId);

    /// <summary>For points that the player has put up.</summary>
    [Serves("/WebApi/BattleService/CreateBrawlBattle", Checksum = Time)]
    private static Reply BeginBrawl(Player player, int useScore) =>
        Begin(player.In(Brawl), BattleType.NewLeagueBrawl, Matchmaking.Find(player), battle => battle.AdventureXml = $"{useScore}");

    private static Reply Begin(Player player, BattleType type, int userId, Action<OvBattle>? detail = null)
    {
        OvBattle battle = Battles.Offer(player, type, Fighter.Of(player, true), Fighter.AtHome(player, userId), detail);
        return new(Battles.Whole(player.World, Battles.Accept(player, battle)));
    }
}
