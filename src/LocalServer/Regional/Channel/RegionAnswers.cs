using Orvane.Model.Rules.Requests;

namespace Orvane.LocalServer;

/// <summary>What the region's operator switches on and off. Every edition asks for it.</summary>
internal static class RegionAnswers
{
    [Serves("/php/setting/global8.php")]
    private static object GetSwitches(Player player) => new
    {
        ActivityType = $"{LiveSwitches.Kinds(player.World)}",
        ActivityInfo = LiveSwitches.Activities(player.World),
        heartbeat = 1,
        isUGC = SwitchCodes.PlayersContent,
        isWXService = SwitchCodes.Service,
        // Elsewhere the tutorial has told all of it, and the handbook waits until it is asked for.
        isPopTutorial = player.World.IsRegional ? "" : SwitchCodes.OpenHandbook,
        announcementInfo = new
        {
            title = player.Say("News from the region"),
            announcement = string.Join("\n\n",
                player.Say("The region's shops and tasks change every few days. Whoever finds nothing today looks again later, or in the wrong drawer."),
                player.Say("The league's referee has a new whistle. Ships are asked not to answer it.")),
            bShow = 0,
            bDelUser = 1,
        },
    };

    [Serves("/php/setting/QQ.php", Anonymous = true)]
    private static object GetCommunity() => new { isQQ = 0 };

    /// <summary>The player's account at the operator goes with them. Elsewhere a code is asked for first.</summary>
    [Serves("/php/setting/delUser.php")]
    private static object Delete(Player player)
    {
        if (!player.World.IsRegional) throw new Refusal(World.NotRegional);
        AccountAnswers.Close(player);
        return new { Code = OperatorCodes.Yes };
    }

    /// <summary>
    /// Regional games keep a socket open and ask from time to time whether it still works. Its address has the checksum of the
    /// hour when it was opened, so the token alone counts.
    /// </summary>
    [Serves("/messageSocket", ChecksItself = true)]
    private static object Acknowledge(Player player, string typeName, long reqId) => typeName == "C2S_HeartBeat_Req"
        ? new { TypeName = "S2C_HeartBeat_Ack", AckId = reqId }
        : throw new Refusal("Nobody here knows what that means.");

    /// <summary>All players of the region are asked once for a good word, and for a phone.</summary>
    [Serves("/php/activity/DoubleFestival-GetInfo.php")]
    private static object GetReviewGift(Player player) => OperatorAnswers.Tell(new
    {
        IsRewarded = IsAskedForStars(player) ? 0 : 1,
        Title = "",
        RewardString = OwnSetting.Of(player.World).ReviewGift,
    });

    [Serves("/php/activity/DoubleFestival-Reward.php")]
    private static object ThankForReview(Player player, string phone, string code)
    {
        if (!player.World.IsRegional) throw new Refusal(World.NotHere);
        if (!IsAskedForStars(player)) throw new Refusal("You have had this already.");
        // Also a wrong code counts.
        if (!OneTimeCode.Use(player.World, phone, OperatorAnswers.ToSignIn, code))
            return OperatorAnswers.No(player.World, OperatorAnswers.WrongCode);
        player.Grant(OwnSetting.Of(player.World).ReviewGift, Rest.Refused);
        player.Save(new FiveStars { RewardDate = player.Now });
        return new { Code = OperatorCodes.Yes };
    }

    private static bool IsAskedForStars(Player player) =>
        player.World.IsRegional && player.All<FiveStars>().Count == 0
        && !player.All<ChannelAccount>().Exists(static account => account.IsThanked);
}
