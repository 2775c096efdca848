using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What the month's tournament has brought each captain. It is worked out when they come back, as things stand then.</summary>
internal static class MonthEnd
{
    private const int Prizes = 4;

    /// <summary>Nobody hears of a month in which they weren't there.</summary>
    public static void Settle(Player player)
    {
        if (player.ShipIfAny == null || player.Get<OvUser>() is not { Name.Length: > 0 } user) return;
        DateTime month = new(player.Now.Year, player.Now.Month, 1);
        KnownMonth? last = player.All<KnownMonth>().FirstOrDefault();
        if (last?.Month == month) return;
        if (last != null)
        {
            Award(player, user);
            BeginAnew(player);
            // Some prizes of the shop are for each tournament.
            int taken = player.World.Tables.All<RewardDesign>().Where(static design => design.RewardType == RewardType.Tournament).Aggregate(0, static (bits, design) => bits | design.Flags);
            player.Change(own => own.UserStatus &= ~taken);
        }
        last ??= new();
        last.Month = month;
        player.Save(last);
    }

    /// <summary>Gives what a result brings, once.</summary>
    [Serves("/MessageService/ActionMessage")]
    private static Reply Collect(Player player, int messageId)
    {
        OvMessage result = player.Get<OvMessage>(messageId);
        if (result.ActivityType == ActivityType.Actioned) return new();
        List<OvObject> received = [];
        if (result is { MessageType: MessageType.Tournament, ActivityType: ActivityType.Reward })
            received.AddRange(OvResourceGroup.ParseRewardStrings(result.ActivityArgument).Select(prize => player.Receive(prize, true)));
        received.RemoveAll(static record => record is OvUser);
        result.ActivityType = ActivityType.Actioned;
        player.Save(result);
        return new Reply(player.Get<OvUser>()).With(received);
    }

    /// <summary>The best come a little nearer to the others, and the stars of the tournament are past glory.</summary>
    private static void BeginAnew(Player player)
    {
        OwnSetting setting = player.World.Tables.All<OwnSetting>().First();
        OvUser user = player.Change(static user =>
        {
            user.ChampionshipScore += user.AllianceScore;
            user.AllianceScore = 0;
        });
        Booking.Count(player, -Math.Max(0, user.Trophy - setting.MonthlyTrophiesKept) * setting.MonthlyTrophyLoss / 100);
        player.PushUpdate(user);
    }

    private static void Award(Player player, OvUser user)
    {
        int rank = People.All(player.World).Count(other => other.Trophy > user.Trophy) + 1;
        DivisionDesign? division = player.World.Tables.All<DivisionDesign>().FirstOrDefault(design =>
            design.DivisionType == DivisionType.Individual && design.MinRank <= rank && rank <= design.MaxRank);
        if (division == null) return;
        string[] prizes = division.RewardStrings.Split(',');
        int place = Math.Clamp(rank - division.MinRank, 0, Math.Min(Prizes, prizes.Length) - 1);
        player.Save(new OvMessage
        {
            MessageType = MessageType.Tournament,
            ActivityType = ActivityType.Reward,
            MessageDate = player.Now,
            ToUserId = player.Id,
            MessageString = "The month is over.",
            Argument = $$"""{"divisionDesignId":"{{division.DivisionDesignId}}","rank":"{{rank}}"}""",
            ActivityArgument = prizes[place],
        });
    }
}
