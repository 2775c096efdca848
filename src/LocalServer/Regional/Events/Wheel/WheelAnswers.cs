/*
 * Answers the game's requests about the prize wheel: prices, prizes, chances, turns, past wins and
 * prizes that wait for a place aboard. WheelVisit does the turning and refilling, while the
 * handlers here turn its cells into the objects sent back. Each win is a WheelWin record, and its
 * IsWaiting flag marks a prize that the player hasn't received yet. Such prizes leave the waiting
 * list through TakeWaiting when the ship has a place, or through TakeLeft once the wheel's round
 * is over.
 */
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

internal static class WheelAnswers
{
    public const int LongestHistory = 50;

    /// <summary>The prices of one turn and of ten.</summary>
    [Serves("/php/prizewheel/PrizeWheel-GetConsumeDesigns.json", Anonymous = true)]
    private static object ListPrices(World world)
    {
        LiveRound round = LiveRound.Of(world, ActivityID.StarrySkyTreasure);
        return LiveTable.Write(world, ActivityID.StarrySkyTreasure,
            Turns(world).ToDictionary(static turns => $"{turns.LiveOfferId}", turns => new
            {
                PrizeWheelConsumeDesignID = $"{turns.LiveOfferId}",
                RidudivPrice = $"{turns.RidudivPrice}",
                Rounds = $"{turns.Amount}",
                turns.RewardString,
                AvailableFrom = $"{round.Begin:s}",
                AvailableTo = $"{round.End:s}",
            }));
    }

    [Serves("/php/prizewheel/PrizeWheel-GetRewardDesigns.json", Anonymous = true)]
    private static object ListPrizes(World world) => LiveTable.Write(world, ActivityID.StarrySkyTreasure,
        world.Tables.All<WheelPrize>().ToDictionary(static prize => $"{prize.WheelPrizeId}",
            static prize => new { PrizeWheelConsumeDesignID = $"{prize.WheelPrizeId}", prize.RewardString }));

    /// <param name="refresh">1 for other prizes.</param>
    [Serves("/php/prizewheel/PrizeWheel-GetCurRewardDesigns.php")]
    private static object DescribeWheel(Player player, int refresh = 0)
    {
        WheelVisit wheel = new(player);
        // Prizes are renewed before the wheel is read, so the answer shows the new ones. Any value
        // but 1 just shows the wheel as it is.
        if (refresh == 1) wheel.Renew();
        return OperatorAnswers.Tell(new
        {
            DrawInfo = wheel.Draws,
            RefreshInfo = new { FreeNum = wheel.HasFreePrizes ? "1" : "0", RidudivPrice = $"{WheelVisit.PriceOfNewPrizes}" },
            Data = wheel.Cells.ToDictionary(static cell => $"{cell.Place}", static cell => cell.Show()),
        });
    }

    [Serves("/php/prizewheel/PrizeWheel-Consume.php")]
    private static object TurnWheel(Player player, int argument)
    {
        LiveOffer turns = Turns(player.World).FirstOrDefault(turns => turns.LiveOfferId == argument) ?? throw new Refusal(World.Missing);
        WheelVisit wheel = new(player);
        // Refilling comes before turning. If it changed any cells, the answer lists them and no
        // turn is made in this request; the player has to ask again.
        WheelCell[] refilled = wheel.Refill(turns.Amount);
        if (refilled.Length > 0)
            return OperatorAnswers.Tell(new
            {
                Data = new { DrawInfo = wheel.Draws, RefreshReward = refilled.Select(static cell => cell.Show()) },
            });
        WheelCell[] won = wheel.Turn(turns);
        // Relies on Turn having added one record per cell won, at the end of the list. If three of
        // ten turns win the same prize and one of them found no place, its WaitingNum is 1; a
        // prize with none waiting gives 0.
        ILookup<int, WheelWin> waiting = player.All<WheelWin>().TakeLast(won.Length).Where(static win => win.IsWaiting)
            .ToLookup(static win => win.WheelPrizeId);
        return OperatorAnswers.Tell(new
        {
            Data = new
            {
                DrawInfo = wheel.Draws,
                RewardedLog = won.Select(static cell => cell.Show()),
                RewardedTotal = won.GroupBy(static cell => cell.Prize)
                    .Select(same => new
                    {
                        RewardID = $"{same.Key.WheelPrizeId}",
                        RewardString = Times(same.Key, same.Count()),
                        WaitingNum = waiting[same.Key.WheelPrizeId].Count(),
                    }),
                RewardDesigns = wheel.Cells.Select(static cell => cell.Show()),
            },
        });
    }

    /// <summary>
    /// Takes the last records and turns them round, so the latest added comes first. Prizes still
    /// waiting are listed too.
    /// </summary>
    [Serves("/php/prizewheel/PrizeWheel-GetRewarded.php")]
    private static object ListWins(Player player) => OperatorAnswers.Tell(new
    {
        Data = player.All<WheelWin>().TakeLast(LongestHistory).Reverse().Select(win =>
        {
            WheelPrize prize = player.World.Get<WheelPrize>(win.WheelPrizeId);
            return new
            {
                prize.RewardString,
                RewardDate = $"{win.Date:s}",
                Background = $"{prize.Grade}",
            };
        }),
    });

    [Serves("/php/prizewheel/PrizeWheel-GetRewardProbability.php")]
    private static object ListChances(Player player)
    {
        WheelCell[] cells = new WheelVisit(player).Cells;
        // At least 1, so that a wheel whose cells all weigh 0 shows 0% instead of dividing by
        // zero. As a double it also keeps fractions: a weight of 1 among 3 gives 33.33%.
        double all = Math.Max(1, cells.Sum(static cell => cell.Weight));
        return OperatorAnswers.Tell(new
        {
            Data = cells.Select(cell => new
            {
                PrizeWheelRewardDesignID = $"{cell.Place}",
                cell.Prize.RewardString,
                Probability = player.Say("{0:0.##}%", 100 * cell.Weight / all),
            }),
        });
    }

    /// <summary>
    /// RewardID is the id of the win here, not of the prize, so two wins of the same prize stay
    /// apart.
    /// </summary>
    [Serves("/php/prizewheel/PrizeWheel-GetRewardedFromTemp.php")]
    private static object ListWaiting(Player player) => OperatorAnswers.Tell(new
    {
        Data = Waiting(player)
            .Select(win => new { RewardID = $"{win.WheelWinId}", player.World.Get<WheelPrize>(win.WheelPrizeId).RewardString }),
    });

    /// <summary>Takes as many prizes as the ship has a place for.</summary>
    [Serves("/php/prizewheel/PrizeWheel-Reward.php")]
    private static object TakeWaiting(Player player)
    {
        if (!Waiting(player).Any()) throw new Refusal("No prize waits for you.");
        // The filter itself grants the prizes, so it must run exactly once for each win. The array
        // sees to that; a lazy query would grant again on every pass.
        WheelWin[] aboard = [.. Waiting(player).Where(win => WheelVisit.TryGrant(player, player.World.Get<WheelPrize>(win.WheelPrizeId)))];
        if (aboard.Length == 0) throw new Refusal("Your ship has no place for any of it. Please make some first.");
        // Only wins whose prize was granted are marked; the others go on waiting.
        foreach (WheelWin win in aboard) Hand(player, win);
        return OperatorAnswers.Tell(new { ServerTime = $"{player.Now:s}" });
    }

    /// <summary>What has found no place aboard until the end of the wheel's week.</summary>
    public static string TakeLeft(Player player, DateTime past)
    {
        // Looks at the round that belongs to the given time, and gives nothing while that round
        // still runs.
        if (player.Now < LiveRound.Of(player, ActivityID.StarrySkyTreasure, past).End) return "";
        // Must be an array: Waiting is evaluated anew on each pass and would be empty for the sum
        // below, once the flags are cleared.
        WheelWin[] left = [.. Waiting(player)];
        foreach (WheelWin win in left) Hand(player, win);
        // The rewards are only added up here, not granted. As the wins are marked as handed over
        // already, the caller has to pass the result on to the player.
        return OvResourceGroup.Sum(left.Select(win => player.World.Get<WheelPrize>(win.WheelPrizeId).RewardString));
    }

    /// <summary>
    /// The record is kept with its flag cleared, so the win remains in the history.
    /// </summary>
    private static void Hand(Player player, WheelWin win)
    {
        win.IsWaiting = false;
        player.Save(win);
    }

    /// <summary>
    /// Multiplies the first entry of the reward only: 50 of something won 3 times is written as
    /// 150. It suits prizes that consist of a single entry.
    /// </summary>
    private static string Times(WheelPrize prize, int count)
    {
        OvResourceGroup reward = OvResourceGroup.ParseRewardStrings(prize.RewardString)[0];
        reward.quantity *= count;
        return reward.ConvertCurrencyTypeToStringFormat(returnTypeString: true, showQuantity: true);
    }

    private static IEnumerable<LiveOffer> Turns(World world) => LiveOffer.Of(world, ActivityID.StarrySkyTreasure);

    private static IEnumerable<WheelWin> Waiting(Player player) => player.All<WheelWin>().Where(static win => win.IsWaiting);
}
