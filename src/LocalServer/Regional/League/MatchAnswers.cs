using Orvane.Model.Records.League;
using Orvane.Model.Records.League.Brawl;
using Orvane.Model.Records.Regional;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What games the league has, and the way into them.</summary>
internal static class MatchAnswers
{
    /// <summary>Other editions have no league.</summary>
    [Serves("/WebApi/MatchBaseService/GetMatchInfo")]
    private static ChinaLeagueMainData GetMatch(Player player)
    {
        if (!player.World.IsRegional) return new();
        SeasonEnd.Settle(player);
        Ladder.Visit(player);
        int season = LeagueSeason.Now(player.World);
        return new()
        {
            IsOpen = 1,
            LeagueSetting = LeagueSeason.Ladder(player.World),
            BrawlSetting = LeagueSeason.Brawl(player.World),
            LeagueGameJoinState = Joined(ChinaLeagueGameType.LeagueGame),
            BrawGameJoinState = Joined(ChinaLeagueGameType.BrawlGame),
            ExchangeElectricArcCount = LeagueShopAnswers.ArcsForDiamond,
            ElectricArc = LeaguePurse.Arcs(player),
            StarDiamond = LeaguePurse.Diamonds(player),
        };

        int Joined(ChinaLeagueGameType game) => Campaigns.Find(player, game, season) == null ? 0 : 1;
    }

    /// <summary>Whoever asks twice has joined once.</summary>
    [Serves("/WebApi/MatchBaseService/JoinGame")]
    private static RegionalReply Join(Player player, ChinaLeagueGameType argument)
    {
        if (argument == ChinaLeagueGameType.None) throw new Refusal("There is no such game.");
        ChinaLeagueBrawlData brawl = LeagueSeason.Brawl(player.World);
        ChinaLeagueDataBase game = argument == ChinaLeagueGameType.BrawlGame ? brawl : LeagueSeason.Ladder(player.World);
        if (Campaigns.Find(player, argument) == null)
        {
            if (!game.Takes(player.Ship))
                throw new Refusal("Only ships of level {0} and above can join.", game.MinLevel);
            player.Pay(new(CurrencyType.Ridudiv, game.TicketRidudiv));
            LeaguePurse.ReceiveArcs(player, game.StartElectricArc);
            Campaign campaign = Campaigns.Begin(player, argument);
            campaign.Score = brawl.StartBrawlScore;
            player.Save(campaign);
        }
        return argument == ChinaLeagueGameType.LeagueGame ? LeaguePurse.Show(player)
            : new ChinaLeagueBrawlJoinGameRelust { ElectricArc = LeaguePurse.Arcs(player), UserInfo = BrawlAnswers.Show(player) };
    }
}
