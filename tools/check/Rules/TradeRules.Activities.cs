using Orvane.LocalServer;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Data.Rules;

/// <summary>What activities, challenges, the wheel and the till ask and give. Most of it only the regional edition has.</summary>
public sealed partial class TradeRules
{
    /// <summary>The league's star diamonds.</summary>
    private const int Diamond = 61;

    private const int DaysInWeek = 7;

    private Row[] Live => field ??= [.. data.Rows("LiveOffers")];

    private IEnumerable<Offer> ActivityOffers()
    {
        foreach (Row offer in Live)
        {
            // Money Back returns its price, and of the wheel's prizes no offer knows.
            if (offer.Number("RidudivPrice") is > 0 and var price
                && ActivityOf(offer) is not (ActivityID.NoviceFreeGift or ActivityID.StarrySkyTreasure))
                yield return new(offer, $"ridudiv:{price}", offer["RewardString"], 1, PointsOf(offer));
            if (offer.Number("MakeUpPrice") is > 0 and var late)
                yield return new(offer, $"ridudiv:{late}", offer["RewardString"], 1, PointsOf(offer));
        }
        foreach (Row good in data.Rows("StoreItems"))
            yield return new(good, $"item:{good["CurrentyItemDesignId"]}x{good["Price"]}", good["RewardString"], 1);
    }

    /// <summary>Tasks, and spending, may bring a little each day in each window. A captain's first week comes only once.</summary>
    private void CheckActivities(Report report)
    {
        foreach (IGrouping<string, Row> window in data.Rows("LiveEvents").GroupBy(static live => live["Kind"]))
            foreach (LiveGoal goal in new[] { LiveGoal.Deeds, LiveGoal.Spent })
            {
                double income = window.Key == nameof(ChinaActivityType.NovicePanel) ? 0 : window.Sum(live =>
                    BestRound(offer => ActivityOf(offer) == (ActivityID)live.Id && IsFor(offer, goal)) / Math.Max(1, DaysOf(live)));
                if (income > MostADay)
                    report.Error(window.First(), $"{window.Key} brings {income:0} ridudiv a day for {goal} (at most {MostADay})");
            }
    }

    /// <summary>A turn costs more than a wheel brings on average, also to somebody who empties it.</summary>
    private void CheckWheel(Report report)
    {
        ILookup<int, Row> prizes = data.Rows("WheelPrizes").ToLookup(static prize => prize.Number("Grade"));
        double Sum(Func<Row, double> value) => WheelVisit.Grades.Sum(grade => prizes[grade].Average(value));
        double Mean(string count) => Sum(prize => prize.Number(count) * WorthOf(prize["RewardString"])) / Sum(prize => prize.Number(count));
        double prize = Math.Max(Mean("Weight"), Mean("Limit"));
        foreach (Row turns in Live.Where(static offer => ActivityOf(offer) == ActivityID.StarrySkyTreasure))
        {
            double worth = WorthOf(turns["RewardString"]) + prize * turns.Number("Amount");
            if (worth > turns.Number("RidudivPrice")) report.Error(turns, $"costs {turns["RidudivPrice"]} ridudiv and brings {worth:0.#}");
        }
    }

    /// <summary>Each has its week in turn. The first entry is free; whoever wins all can pay for another one each day.</summary>
    private void CheckChallenges(Report report)
    {
        double income = data.Rows("ChallengeDesigns").Average(challenge =>
            WorthOf(challenge["RewardString"]) / DaysInWeek + Math.Max(0, WorthOf(PrizesOfNext(challenge)) - challenge.Number("EntryFee")));
        if (income > MostADay)
            report.Error(data.Rows("ChallengeDesigns").First(), $"challenges bring {income:0} ridudiv a day (at most {MostADay})");
    }

    /// <summary>What ends for good with its last prize can be entered again by those who leave that one.</summary>
    private static string PrizesOfNext(Row challenge) => challenge["RewardString"] is var prizes
        && challenge["ChallengeType"] == nameof(ChallengeType.GalaxyMap) ? ""
        : challenge.Has(ChallengeFlags.IsSinglePlay) ? prizes[..Math.Max(0, prizes.LastIndexOf('|'))] : prizes;

    /// <summary>Only time fills the till. What it pays for may be worth more, but not so much that waiting is a living.</summary>
    private void CheckPacks(Report report)
    {
        foreach (Row pack in data.Rows("PromotionDesigns").Where(static pack => pack["ProductKey"].Length > 0
            && !pack.Has(PromotionDesignFlag.SinglePurchase)))
        {
            int price = TillHours.Take(pack["ProductKey"], null);
            PromotionType type = Enum.Parse<PromotionType>(pack["PromotionType"]);
            int days = type switch
            {
                PromotionType.MonthlyCard => OfferDays.MonthCard,
                PromotionType.WeeklyCard => OfferDays.WeekCard,
                _ => 0,
            };
            double worth = WorthOf(pack["RewardString"])
                + days * Live.Where(card => card.Number("PromotionDesignId") == pack.Id).Sum(card => WorthOf(card["RewardString"]))
                + (Array.Find(LiveForm.All, form => form.Pass == type) is { } pass
                    ? BestRound(offer => ActivityOf(offer) == pass.Activity && IsPremium(offer)) : 0);
            if (worth * TillHours.FillsInDay > price * MostADay)
                report.Error(pack, $"takes {price} ridudiv from the till and brings {worth:0}");
        }
    }

    /// <summary>Where nobody is new, everybody's first days can be given to one.</summary>
    private void CheckNewcomers(Report report)
    {
        foreach (Row settings in data.Rows("Settings"))
            if (settings.Number("MinTrophiesForRidudivTrading") < 1)
                report.Error(settings, "without MinTrophiesForRidudivTrading new captains may give away all they have");
    }

    /// <summary>What a task or an offer brings for its activity, in ridudiv.</summary>
    private double PointsOf(Row offer)
    {
        int window = WindowOf(offer);
        bool IsHere(Row other) => WindowOf(other) == window;
        double coin = IsOfSphere(offer) ? SphereWorth()
            : Live.Where(good => IsHere(good) && good.Number("CoinPrice") > 0)
                .Select(good => WorthOf(good["RewardString"]) / good.Number("CoinPrice")).DefaultIfEmpty().Max();
        // Whoever does all tasks may have more than the last reward asks for.
        double Share(LiveGoal goal, Func<Row, int> points) => points(offer)
            * BestRound(tier => IsHere(tier) && IsFor(tier, goal) && !IsPremium(tier))
            / Live.Where(task => IsHere(task) && IsFor(task, LiveGoal.Deeds)).GroupBy(static task => task.Number("Round"))
                .Select(round => round.Sum(points)).Append(1).Max();
        return offer.Number("RewardCoins") * coin + Share(LiveGoal.Experience, static task => task.Number("RewardExp"))
            + Share(LiveGoal.TasksDone, static task => IsFor(task, LiveGoal.Deeds) ? 1 : 0);
    }

    /// <summary>Of the programs that take turns, the one that brings most.</summary>
    private double BestRound(Func<Row, bool> isMeant) => Live.Where(isMeant).GroupBy(static offer => offer.Number("Round"))
        .Select(round => round.Sum(offer => WorthOf(offer["RewardString"]) + (IsFor(offer, LiveGoal.Deeds) ? PointsOf(offer) : 0)))
        .DefaultIfEmpty().Max();

    /// <summary>What a coin brings that the sphere eats, with the best of the elements. Some of a week's coins may be left over.</summary>
    private double SphereWorth()
    {
        Row[] levels = [.. data.Rows("SphereLevels")];
        string[][] rewards = [.. levels.SelectMany(static level => new[] { level["GrowthRewards"], level["RipeRewards"] })
            .Where(static list => list.Length > 0).Select(static list => list.Split(','))];
        return Enumerable.Range(0, rewards.Min(static list => list.Length)).Max(element => rewards.Sum(list => WorthOf(list[element])))
            / Math.Max(levels.Sum(static level => level.Number("Food")),
                Live.Where(IsOfSphere)
                    .GroupBy(static task => task.Number("Round"))
                    .Select(static round => round.Sum(static task => task.Number("RewardCoins"))).DefaultIfEmpty().Max());
    }

    /// <summary>What a paper star brings to who makes all wishes of an element; of the last ones players choose one part.</summary>
    private double StarWorth() => data.Rows("StarRewards").GroupBy(static wish => wish.Id / 100)
        .Max(wishes => wishes.Sum(wish => Entries(wish["RewardString"]).Max(WorthOf)) / wishes.Sum(static wish => wish.Number("Stars")));

    private double DiamondWorth() => data.Rows("StoreItems").Max(good => WorthOf(good["RewardString"]) / good.Number("Price"));

    private static ActivityID ActivityOf(Row offer) => (ActivityID)(offer.Id / 100);

    /// <summary>The activities of a window share the thousands of their ids.</summary>
    private static int WindowOf(Row offer) => (int)ActivityOf(offer) / 1000;

    private static bool IsOfSphere(Row offer) => WindowOf(offer) == (int)ActivityID.DysonSphere / 1000;

    private static bool IsFor(Row offer, LiveGoal goal) => offer["Goal"] == $"{goal}";

    private static bool IsPremium(Row offer) => offer["IsPremium"] == "true";

    private static int DaysOf(Row live) => live["Days"].Length > 0 ? live.Number("Days") : DaysInWeek;
}
