using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What the month's tournament has brought each captain. Whoever comes first in a new month ends the last one for all, so that everybody
/// stands where they stood at midnight, whenever they come back.
/// </summary>
internal static class MonthEnd
{
    public static void Settle(Player player)
    {
        if (player.ShipIfAny == null || player.Get<OvUser>() is not { Name.Length: > 0 } user) return;
        EndLast(player);
        DateTime month = MonthOf(player);
        KnownMonth last = player.All<KnownMonth>().FirstOrDefault() ?? new();
        // A clock that was set back and forward begins no month twice.
        if (last.Month < month)
        {
            last.Month = month;
            last.HasQualified = false;
            player.Save(last);
            // Whoever was away until now would read that finals have begun which are over.
            foreach (OvMessage old in player.All<OvMessage>().FindAll(static news => news.ActivityType == ActivityType.AllianceQualified))
            {
                old.ActivityType = ActivityType.Actioned;
                player.Save(old);
            }
        }
        if (!last.HasQualified && MonthlyTournament.IsInFinals(player.Now, player.World.Setting.TournamentFinalDuration)
            && DivisionOf(player.World, user) is { } division)
        {
            last.HasQualified = true;
            player.Save(last);
            SendResult(player, ActivityType.AllianceQualified,
                $"{user.AllianceName} fights in the division {division.DivisionName} this month. The finals have begun.", division);
        }
    }

    /// <summary>Neighbors begin a month with the same loss as players, and win it back until the next one.</summary>
    public static int TrophiesOfNeighbor(World world, int usual, DateTime moment)
    {
        // Midnight is still the old month: then its places are counted.
        DateTime end = MonthlyTournament.EndOf(moment.AddTicks(-1));
        return usual - (int)(TrophiesLost(world, usual) * ((end - moment) / (end - end.AddMonths(-1))));
    }

    /// <summary>Gives what a result brings, once.</summary>
    [Serves("/MessageService/ActionMessage")]
    private static Reply Collect(Player player, int messageId)
    {
        OvMessage result = player.Get<OvMessage>(messageId);
        if (result.ActivityType == ActivityType.Actioned) return new();
        List<OvObject> received = [];
        if (result is { MessageType: MessageType.Tournament, ActivityType: ActivityType.Reward })
            received = player.ReceiveAll(OvResourceGroup.ParseRewardStrings(result.ActivityArgument), Rest.Comes);
        result.ActivityType = ActivityType.Actioned;
        result.IsUnread = false;
        player.Save(result);
        return Reply.Of(player, received);
    }

    /// <summary>Nobody has a place in a month in which they weren't there, but their fame fades like that of all others.</summary>
    public static void EndLast(Player first)
    {
        World world = first.World;
        DateTime month = MonthOf(first);
        KnownMonth[] open = [.. world.Shown<KnownMonth>(static known => known.Copy())
            .Where(known => known.Month < month && known.Ended < month).OrderBy(static known => known.KnownMonthId)
            .Select(known => world.Get<KnownMonth>(known.KnownMonthId))
            .Where(known => world.OwnerOf(known) == first
                || world.Options.PlayersMeet && world.Find<OvUser>(world.OwnerOf(known).Id) != null)];
        if (open.Length == 0) return;
        foreach (IGrouping<DateTime, KnownMonth> ended in open.GroupBy(static known => known.Month.AddMonths(1)))
        {
            OvUser[] captains = [.. People.All(world, ended.Key)];
            foreach (KnownMonth known in ended)
            {
                Player player = world.OwnerOf(known);
                if (known.Ended <= known.Month) TellResults(player, player.Get<OvUser>(), captains, ended.Key);
                else if (TrophiesLost(world, player.Get<OvUser>().Trophy) > 0)
                    Inbox.Tell(player, Farewell(player, player.Get<OvUser>(), month), month);
            }
        }
        foreach (KnownMonth known in open)
        {
            BeginAnew(world.OwnerOf(known), known.Month.AddMonths(1));
            known.Ended = month;
            world.Save(known);
        }
    }

    private static DateTime MonthOf(Player player) => new(player.Now.Year, player.Now.Month, 1);

    /// <param name="captains">All of them, as they were at the month's end.</param>
    private static void TellResults(Player player, OvUser user, OvUser[] captains, DateTime end)
    {
        int rank = LadderAnswers.RankOf(user, captains);
        if (player.World.Tables.All<DivisionDesign>()
            .FirstOrDefault(design =>
                design.DivisionType == DivisionType.Individual && design.MinRank <= rank && rank <= design.MaxRank) is { } own)
            SendResult(player, ActivityType.Reward, Farewell(player, user, end), own, rank - own.MinRank, end);
        bool hasHelped = user.AllianceScore >= (player.World.Find<OvAlliance>(user.AllianceId)?.MinScoreContribution ?? 0);
        // Who came too late to fight for the fleet has no part in its prize.
        bool couldHelp = MonthlyTournament.IsEligible(user, end.AddSeconds(-1), player.World.Setting.TournamentFinalDuration);
        if (couldHelp && user.IsMember() && FleetMonth.Of(player.World, user.AllianceId, end) is { } month && hasHelped
            && player.World.Tables.Find<DivisionDesign>(month.DivisionDesignId) is { } division)
        {
            FormattableString result = $"\"{user.AllianceName}\": place {month.Place + 1} in {division.DivisionName}";
            if (month.NextDivisionId != month.DivisionDesignId)
            {
                string next = player.World.Get<DivisionDesign>(month.NextDivisionId).DivisionName;
                result = $"\"{user.AllianceName}\": place {month.Place + 1} in {division.DivisionName}. From now on: {next}";
            }
            SendResult(player, ActivityType.Reward, result, division, month.Place, end);
        }
    }

    /// <summary>The division of the player's fleet. Null for players who have only asked to join one.</summary>
    private static DivisionDesign? DivisionOf(World world, OvUser user) =>
        user.IsMember() ? world.Tables.Find<DivisionDesign>(FleetBoards.DivisionOf(world, user.AllianceId)) : null;

    /// <summary>The best come a little nearer to the others, and the stars of the tournament are past glory.</summary>
    private static void BeginAnew(Player player, DateTime end)
    {
        YearStars.Book(player, end);
        Booking.ChangeTrophies(player, -TrophiesLost(player.World, player.Get<OvUser>().Trophy));
        // Some prizes of the shop are for each tournament.
        int taken = player.World.Tables.All<RewardDesign>().Where(static design => design.RewardType == RewardType.Tournament)
            .Aggregate(0, static (bits, design) => bits | design.Flags);
        player.Change(user => user.UserStatus &= ~taken);
    }

    private static int TrophiesLost(World world, int trophies)
    {
        OwnSetting setting = OwnSetting.Of(world);
        return Math.Max(0, trophies - setting.MonthlyTrophiesKept) * setting.MonthlyTrophyLoss / 100;
    }

    /// <summary>Nobody is to wonder where their trophies have gone.</summary>
    private static FormattableString Farewell(Player player, OvUser user, DateTime end)
    {
        int lost = TrophiesLost(player.World, user.Trophy);
        int month = end.AddDays(-1).Month;
        if (lost == 0) return $"{month:MMMM} is over.";
        return $"{month:MMMM} is over, and the best come a little nearer to the others: your {user.Trophy} trophies become {user.Trophy - lost}.";
    }

    /// <summary>The prizes are those of a place in the division, counted from 0; none without one.</summary>
    private static void SendResult(Player player, ActivityType activity, FormattableString text, DivisionDesign division,
        int? place = null, DateTime? since = null)
    {
        string[] prizes = division.RewardStrings.Split(',');
        player.Save(new OvMessage
        {
            MessageType = MessageType.Tournament,
            ActivityType = activity,
            MessageDate = since ?? player.Now,
            ToUserId = player.Id,
            UserName = player.Say(Inbox.Sender),
            MessageString = player.Say(text.Format, text.GetArguments()),
            Argument = $$"""{"divisionDesignId":"{{division.DivisionDesignId}}","rank":"{{place + 1 ?? 0}}"}""",
            ActivityArgument = place is { } won ? prizes[Math.Clamp(won, 0, prizes.Length - 1)] : "",
        });
    }
}
