/*
 * Answers what players ask about the ladder: their own standing or somebody else's, a past season,
 * the arenas with their holders, and the honor earned in each. The public Show puts together one
 * captain's standing in one season, and three of the handlers build on it. The arena lists rest on
 * Ladder.Honors, a lookup from arena id to those who have honor there, which the private Show and
 * OwnHonors read too. Apart from Ladder.Visit in GetUser, the handlers only gather and convert
 * data.
 */
using Orvane.Model.Records.Account;
using Orvane.Model.Records.League;
using Orvane.Model.Records.League.Ranks;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The league's ladder: who stands where, and what it brings.</summary>
internal static class LeagueAnswers
{
    /// <summary>How somebody does or has done in a season.</summary>
    public static ChinaLeagueMainInfo Show(World world, int userId, int season)
    {
        Campaign campaign = Campaigns.Of(world, userId, ChinaLeagueGameType.LeagueGame, season);
        OvUser? user = People.Find(world, userId);
        // The grades have to come in rising order of Arcs, since Last and FirstOrDefault below
        // rely on it.
        LeagueGrade[] grades = [.. world.Tables.All<LeagueGrade>()];
        // One grade must be within reach of a campaign with 0 arcs, because Last throws when
        // nothing matches.
        LeagueGrade grade = grades.Last(grade => grade.Arcs <= campaign.Arcs);
        // With grades at 0, 100 and 300 arcs and 150 spent, the grade is the one at 100 and the
        // next the one at 300. The bar then shows 50 of 200. Past the last grade, next falls back
        // to the grade itself, which is how the top is recognised below.
        LeagueGrade next = grades.FirstOrDefault(grade => grade.Arcs > campaign.Arcs) ?? grade;
        int place = Ladder.PlaceOf(world, userId, season);
        // A user who isn't found leaves the name null and the captain's design 0. The season is
        // sent with its last two digits only, so 1207 would go out as 7.
        return new()
        {
            NewRanking = place,
            UserInfo = campaign.Tell(new ChinaLeagueMainUserInfo
            {
                UserId = userId,
                UserName = user?.Name,
                Ranking = place,
                TopRanking = campaign.TopRanking,
            }),
            Grade = new()
            {
                ConsumeAchievementId = grade.LeagueGradeId,
                IconId = grade.LeagueGradeId,
                GradeName = world.Say(grade.GradeName),
                ChallengePointCount = grade.Arcs,
            },
            // Whoever is at the top has a full bar.
            CurrentGradePoint = next == grade ? grade.Arcs : campaign.Arcs - grade.Arcs,
            NextGradeNeedPoint = next == grade ? grade.Arcs : next.Arcs - grade.Arcs,
            LeaguePointSettings = [.. world.Tables.All<Arena>().Select(arena => new ChinaLeaguePointSettingsDesign
            {
                Id = arena.ArenaId,
                Ranking = arena.ArenaId,
                HonorPoint = arena.Honor,
                Season = season % 100,
                RewardString = arena.RewardString,
            })],
            FirstWinCount = campaign.WonArenaIds.Count,
            CaptainCharacterDesignId = user?.CaptainCharacterDesignId ?? 0,
        };
    }

    [Serves("/WebApi/LeagueService/GetUserInfo")]
    private static ChinaLeagueMainInfo GetUser(Player player)
    {
        // Comes before Show, so that the answer already contains whatever the visit changes.
        Ladder.Visit(player);
        ChinaLeagueMainInfo info = Show(player.World, player.Id, LeagueSeason.Now(player.World));
        // Show leaves both balances unset; they are filled in only here, where players ask about
        // themselves.
        info.ElectricArc = LeaguePurse.Arcs(player);
        info.StarDiamond = LeaguePurse.Diamonds(player);
        return info;
    }

    [Serves("/WebApi/LeagueService/GetUserInfoByUserId")]
    private static ChinaLeagueMainInfo GetOther(Player player, int argument) =>
        Show(player.World, People.Get(player.World, argument).Id, LeagueSeason.Now(player.World));

    [Serves("/WebApi/LeagueService/GetUserLeagueInfo")]
    private static ChinaLeagueUserInfo GetSeason(Player player, int argument)
    {
        // The argument needn't be the season's number itself; Named turns it into the one that the
        // calls below expect.
        int season = LeagueSeason.Named(player.World, argument);
        return new()
        {
            leagueAllInfo = Show(player.World, player.Id, season),
            winAchievementInfo = LeagueRewardAnswers.Wins(player, season),
            battleAchievementInfo = LeagueRewardAnswers.Stages(player, season),
            LuckyRewardString = LeagueSeason.Ladder(player.World).RewardString1,
        };
    }

    [Serves("/WebApi/LeagueService/GetBattleArea")]
    private static ChinaLeagueRankInfo GetArenas(Player player)
    {
        World world = player.World;
        // A lookup gives an empty sequence for an unknown key, so arenas in which nobody has honor
        // need no special case.
        ILookup<int, Ladder.Honored> honors = Ladder.Honors(world, LeagueSeason.Now(world));
        // Null when the player's place isn't one of the arenas. The record of the running stay is
        // then left out altogether.
        Arena? own = world.Tables.Find<Arena>(Ladder.PlaceOf(world, player.Id));
        // AreaRanking is the position within the arena's group plus 1, so it is only as right as
        // the order in which Honors returns the entries.
        return new()
        {
            RankList = [.. world.Tables.All<Arena>().Select(arena => Show(world, arena, honors[arena.ArenaId]))],
            AreaHonorInfos = [.. honors.SelectMany(arena => arena.Select((honored, place) => new ChinaAreaHonorInfoDesign
            {
                UserId = honored.UserId,
                Area = arena.Key,
                AreaRanking = place + 1,
                UserName = People.Find(world, honored.UserId)?.Name,
                HonorPoint = honored.Honor,
            }))],
            SelfHonorPointList = OwnHonors(player, honors),
            HonorInrankTimeRecord = own == null ? null : new()
            {
                UserId = player.Id,
                Ranking = own.ArenaId,
                AddQuantity = own.Honor,
                GotTime = $"{Ladder.NextHonor(world):s}",
                HeldUntil = Ladder.StayOf(player, player.Now) is { } stay ? $"{stay.End:s}" : null,
            },
        };
    }

    [Serves("/WebApi/LeagueService/GetRank")]
    private static ChinaLeagueHonorRankInfo GetHonors(Player player, int argument)
    {
        World world = player.World;
        ILookup<int, Ladder.Honored> honors = Ladder.Honors(world, LeagueSeason.Named(world, argument));
        // The first entry of each arena is taken as its best. An arena without entries adds no
        // row, so the list can be shorter than the table of arenas.
        return new()
        {
            RankList = [.. world.Tables.All<Arena>()
                .SelectMany(arena => honors[arena.ArenaId].Take(1).Select(best => new ChinaLeagueHonorRankDesign
                {
                    UserId = best.UserId,
                    Area = arena.ArenaId,
                    AreaRanking = 1,
                    UserName = People.Find(world, best.UserId)?.Name,
                    HonorPoint = best.Honor,
                    RewardString = arena.RewardString,
                }))],
            SelfHonorPointList = OwnHonors(player, honors),
        };
    }

    /// <summary>
    /// Describes one arena by its present holder. The honors passed in have to be those of this
    /// same arena.
    /// </summary>
    private static ChinaLeagueRankDesign Show(World world, Arena arena, IEnumerable<Ladder.Honored> honors)
    {
        Ladder.Holder holder = Ladder.HolderOf(world, arena.ArenaId);
        OvUser? user = People.Find(world, holder.UserId);
        // Made-up captains have one ship for everything.
        OvMainShip? defending = world.Player(holder.UserId).SeenIn((int)ChinaLeagueGameType.LeagueGame).ShipIfAny;
        Campaign campaign = Campaigns.Of(world, holder.UserId, ChinaLeagueGameType.LeagueGame, LeagueSeason.Now(world));
        // The level comes from the ship that defends, else from the user's own design, else it is
        // 0. BattleState is 1 only while a fight for this arena is under way at the current time.
        // A holder without an entry among the honors gets 0 points.
        return new()
        {
            UserId = holder.UserId,
            Ranking = arena.ArenaId,
            UserName = user?.Name,
            ShipLevel = (defending?.ShipDesign ?? user?.ShipDesign)?.ShipLevel ?? 0,
            LastDefendTime = $"{holder.LastDefence:s}",
            InRankTime = $"{holder.Since:s}",
            BattleState = world.Find<ArenaFight>(arena.ArenaId)?.IsUnderWay(world.CurrentTime) == true ? 1 : 0,
            HonorPoint = honors.FirstOrDefault(honored => honored.UserId == holder.UserId).Honor,
            RewardString = arena.RewardString,
            NeedElectricArcCount = arena.ElectricArcs,
            WinRate = campaign.WinRate,
            AttackCount = campaign.AttackCount,
            DefendCount = campaign.DefendCount,
            AttackDrawCount = campaign.AttackDrawCount,
            DefendDrawCount = campaign.DefendDrawCount,
        };
    }

    /// <summary>
    /// Gives one number for each arena, in the order of the table, with 0 where the player has no
    /// honor. Leaving arenas out would shift the later numbers to the wrong places.
    /// </summary>
    private static int[] OwnHonors(Player player, ILookup<int, Ladder.Honored> honors) =>
        [.. player.World.Tables.All<Arena>()
            .Select(arena => honors[arena.ArenaId].FirstOrDefault(honored => honored.UserId == player.Id).Honor)];
}
