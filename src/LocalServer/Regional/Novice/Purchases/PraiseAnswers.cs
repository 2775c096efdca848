namespace Orvane.LocalServer;

/// <summary>
/// The invitation to write about the game. What somebody writes is their own business: the reward comes in any case, once.
/// </summary>
internal static class PraiseAnswers
{
    [Serves("/php/comment/GetInfo.php")]
    private static object DescribePraise(Player player) => Show(player, player.All<Praise>().FirstOrDefault());

    [Serves("/php/comment/Reward.php")]
    private static object TakeReward(Player player)
    {
        if (!player.World.IsRegional) throw new Refusal(World.NotHere);
        if (player.All<Praise>().Count > 0) throw new Refusal("You have had this already.");
        player.Grant(OwnSetting.Of(player.World).PraiseGift, Rest.Refused);
        return Show(player, player.Save(new Praise { RewardDate = player.Now }));
    }

    /// <summary>A build without a channel has no page of one.</summary>
    [Serves("/php/comment/GetURL.php")]
    private static object GetPage(Player player) => OperatorAnswers.Tell(new { url = "" });

    private static object Show(Player player, Praise? praise) => OperatorAnswers.Tell(new
    {
        ServerTime = $"{player.Now:s}",
        isHide = false,
        RewardTime = praise == null ? "" : $"{praise.RewardDate:s}",
        RewardString = OwnSetting.Of(player.World).PraiseGift,
    });
}
