using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A player at their prize wheel. It has ten prizes, three of them great, and what is won leaves it.</summary>
internal sealed class WheelVisit
{
    private const int MostDraws = 100;
    private const string IsDizzy = "The wheel is dizzy. It will turn again next week.";

    public const int PriceOfNewPrizes = 25;

    /// <summary>How great the prize at each place is. With other great ones on each wheel, players would choose until it pays.</summary>
    public static readonly int[] Grades = [0, 0, 1, 0, 0, 2, 0, 0, 1, 0];

    private readonly Player player;
    private readonly PlayersWheel wheel;

    public WheelVisit(Player player)
    {
        this.player = player;
        wheel = LiveRound.Of(player, ActivityID.StarrySkyTreasure).Continue(player.All<PlayersWheel>());
        if (wheel.PrizeIds.Count > 0) return;
        wheel.PrizeIds.AddRange(new int[Grades.Length]);
        wheel.WonCounts.AddRange(new int[Grades.Length]);
        Fill(Enumerable.Range(1, Grades.Length));
    }

    public WheelCell[] Cells =>
        [.. Enumerable.Range(0, Grades.Length)
            .Select(place => new WheelCell(place + 1, player.World.Get<WheelPrize>(wheel.PrizeIds[place]), wheel.WonCounts[place]))];

    public object Draws => new { MaxDrawNum = $"{MostDraws}", DrawNum = $"{wheel.Draws}" };

    /// <summary>Once a day, other prizes cost nothing.</summary>
    public bool HasFreePrizes => wheel.FreeDate.Date < player.Now.Date;

    public void Renew()
    {
        if (HasFreePrizes) wheel.FreeDate = player.Now;
        else if (wheel.Draws >= MostDraws) throw new Refusal(IsDizzy);
        else player.Pay(new(CurrencyType.Ridudiv, PriceOfNewPrizes));
        Fill(Enumerable.Range(1, Grades.Length));
    }

    /// <summary>Puts new prizes in the place of those that are gone, when the wheel has fewer than that. Then nobody pays yet.</summary>
    public WheelCell[] Refill(int turns)
    {
        WheelCell[] cells = Cells;
        if (cells.Sum(static cell => cell.Left) >= turns) return [];
        HashSet<int> empty = [.. cells.Where(static cell => cell.Left == 0).Select(static cell => cell.Place)];
        Fill(empty);
        return [.. Cells.Where(cell => empty.Contains(cell.Place))];
    }

    /// <summary>Turns the wheel, and tells what was won, in order.</summary>
    public WheelCell[] Turn(LiveOffer turns)
    {
        int left = MostDraws - wheel.Draws;
        if (left < 1) throw new Refusal(IsDizzy);
        if (left < turns.Amount) throw new Refusal("This week the wheel turns only {0:# more time|# more times}.", left);
        player.Pay(new(CurrencyType.Ridudiv, turns.RidudivPrice));
        WheelCell[] won = [.. Enumerable.Range(0, turns.Amount).Select(_ => Draw())];
        // These come in any case. A prize that finds no place would have to wait.
        player.Grant(turns.RewardString, Rest.Comes);
        foreach (WheelWin old in player.All<WheelWin>().Where(static win => !win.IsWaiting).SkipLast(WheelAnswers.LongestHistory))
            player.Delete(old);
        wheel.Draws += turns.Amount;
        player.Save(wheel);
        return won;
    }

    /// <summary>False when the ship has no place for the prize.</summary>
    public static bool TryGrant(Player player, WheelPrize prize)
    {
        if (!OvResourceGroup.ParseRewardStrings(prize.RewardString).All(player.HasPlaceFor)) return false;
        player.Grant(prize.RewardString, Rest.Comes);
        return true;
    }

    private WheelCell Draw()
    {
        WheelCell won = Cells.Draw(static cell => cell.Weight, Random.Shared.NextDouble());
        wheel.WonCounts[won.Place - 1]++;
        player.Save(new WheelWin { WheelPrizeId = won.Prize.WheelPrizeId, Date = player.Now, IsWaiting = !TryGrant(player, won.Prize) });
        return won;
    }

    private void Fill(IEnumerable<int> places)
    {
        WheelPrize[] others = [.. player.World.Tables.All<WheelPrize>().Where(prize => !wheel.PrizeIds.Contains(prize.WheelPrizeId))];
        Random.Shared.Shuffle(others);
        foreach (IGrouping<int, int> alike in places.GroupBy(static place => Grades[place - 1]))
            foreach ((int place, WheelPrize prize) in alike.Zip(others.Where(prize => prize.Grade == alike.Key)))
            {
                wheel.PrizeIds[place - 1] = prize.WheelPrizeId;
                wheel.WonCounts[place - 1] = 0;
            }
        player.Save(wheel);
    }
}
