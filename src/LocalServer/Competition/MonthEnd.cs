using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What the month's tournament has brought each captain. It is worked out when they come back, as things stand then.</summary>
internal static class MonthEnd
{
    /// <summary>Nobody hears of a month in which they weren't there.</summary>
    public static void Settle(Player player)
    {
        if (player.ShipIfAny == null || player.Get<OvUser>() is not { Name.Length: > 0 } user) return;
        DateTime month = new(player.Now.Year, player.Now.Month, 1);
        KnownMonth? last = player.All<KnownMonth>().FirstOrDefault();
        // A clock that was set back and forward ends no month twice.
        if (last == null || last.Month < month)
        {
            if (last != null) End(player, user, last.Month.AddMonths(1));
            last ??= new();
            last.Month = month;
            last.HasQualified = false;
            player.Save(last);
        }
        if (!last.HasQualified && MonthlyTournament.IsInFinals(player.Now, player.World.Setting.TournamentFinalDuration)
            && DivisionOf(player.World, user) is { } division)
        {
            last.HasQualified = true;
            player.Save(last);
            SendResult(player, ActivityType.AllianceQualified,
                $"{user.AllianceName} fights in the division {division.DivisionName} this month. The finals have begun.", division, 0);
        }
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
        player.Save(result);
        return Reply.Of(player, received);
    }

    private static void End(Player player, OvUser user, DateTime end)
    {
        int rank = People.All(player.World).Count(other => other.Trophy > user.Trophy) + 1;
        if (player.World.Tables.All<DivisionDesign>()
            .FirstOrDefault(design =>
                design.DivisionType == DivisionType.Individual && design.MinRank <= rank && rank <= design.MaxRank) is { } own)
            SendResult(player, ActivityType.Reward, Farewell(player, user), own, rank, rank - own.MinRank);
        bool hasHelped = user.AllianceScore >= (player.World.Find<OvAlliance>(user.AllianceId)?.MinScoreContribution ?? 0);
        // Who came too late to fight for the fleet has no part in its prize.
        bool couldHelp = MonthlyTournament.IsEligible(user, end.AddSeconds(-1), player.World.Setting.TournamentFinalDuration);
        if (couldHelp && user.IsMember() && FleetMonth.Of(player.World, user.AllianceId, end) is { } month && hasHelped
            && player.World.Tables.Find<DivisionDesign>(month.DivisionDesignId) is { } division)
        {
            FormattableString result = $"{user.AllianceName}: place {month.Place + 1} in {division.DivisionName}";
            if (month.NextDivisionId != month.DivisionDesignId)
            {
                string next = player.World.Get<DivisionDesign>(month.NextDivisionId).DivisionName;
                result = $"{user.AllianceName}: place {month.Place + 1} in {division.DivisionName}. From now on: {next}";
            }
            SendResult(player, ActivityType.Reward, result, division, month.Place + 1, month.Place);
        }
        BeginAnew(player, end);
        // Some prizes of the shop are for each tournament.
        int taken = player.World.Tables.All<RewardDesign>().Where(static design => design.RewardType == RewardType.Tournament)
            .Aggregate(0, static (bits, design) => bits | design.Flags);
        player.Change(user => user.UserStatus &= ~taken);
    }

    /// <summary>The division of the player's fleet. Null for players who have only asked to join one.</summary>
    private static DivisionDesign? DivisionOf(World world, OvUser user) =>
        user.IsMember() ? world.Tables.Find<DivisionDesign>(FleetBoards.DivisionOf(world, user.AllianceId)) : null;

    /// <summary>The best come a little nearer to the others, and the stars of the tournament are past glory.</summary>
    private static void BeginAnew(Player player, DateTime end)
    {
        // Others of the fleet may come back later, and find it where it stood.
        if (player.Get<OvUser>() is { AllianceScore: > 0 } member && member.IsMember())
            player.Save(new Departure { FleetId = member.AllianceId, Stars = member.AllianceScore, Date = end.AddSeconds(-1) });
        YearStars.Book(player, end);
        Booking.ChangeTrophies(player, -TrophiesLost(player.World, player.Get<OvUser>()));
    }

    private static int TrophiesLost(World world, OvUser user)
    {
        OwnSetting setting = world.Tables.All<OwnSetting>()[0];
        return Math.Max(0, user.Trophy - setting.MonthlyTrophiesKept) * setting.MonthlyTrophyLoss / 100;
    }

    /// <summary>Nobody is to wonder where their trophies have gone.</summary>
    private static FormattableString Farewell(Player player, OvUser user)
    {
        int lost = TrophiesLost(player.World, user);
        if (lost == 0) return $"The month is over.";
        return $"A new month begins, and the best come a little nearer to the others: your {user.Trophy} trophies become {user.Trophy - lost}.";
    }

    /// <summary>The prizes are those of a place, counted from 0; none without one.</summary>
    private static void SendResult(Player player, ActivityType activity, FormattableString text, DivisionDesign division, int rank,
        int? place = null)
    {
        string[] prizes = division.RewardStrings.Split(',');
        player.Save(new OvMessage
        {
            MessageType = MessageType.Tournament,
            ActivityType = activity,
            MessageDate = player.Now,
            ToUserId = player.Id,
            MessageString = player.Say(text.Format, text.GetArguments()),
            Argument = $$"""{"divisionDesignId":"{{division.DivisionDesignId}}","rank":"{{rank}}"}""",
            ActivityArgument = place is { } won ? prizes[Math.Clamp(won, 0, prizes.Length - 1)] : "",
        });
    }
}
