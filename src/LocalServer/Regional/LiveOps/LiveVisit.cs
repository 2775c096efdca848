using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A player in one of the activities.</summary>
internal sealed class LiveVisit
{
    private const string NoPlace = "Your ship has no place for this. Please make some first.";
    private const int Waits = 0, Ready = 1, Had = 2, Missed = 3;

    private readonly Player player;
    private readonly LiveForm form;
    private readonly LiveRound round;
    private readonly LiveStand stand, purse;
    private readonly DateTime? past;

    /// <param name="past">Looks back at the round of that time, with the offers of all its days.</param>
    public LiveVisit(Player player, LiveForm form, DateTime? past = null)
    {
        this.player = player;
        this.form = form;
        this.past = past;
        round = LiveRound.Of(player, form.Activity, past);
        stand = LiveStand.Of(player, form.Activity, past);
        purse = form.Purse == ActivityID.None || form.Purse == form.Activity ? stand : LiveStand.Of(player, form.Purse, past);
        Offers = OffersOf(player.World, form, round, past == null ? player.Now : null);
    }

    public Player Player => player;

    public LiveOffer[] Offers { get; }

    public string ServerTime => $"{player.Now:s}";

    /// <summary>How many of its tasks the player has done or made up for, whether they have fetched what those bring or not.</summary>
    public int TasksDone => Offers.Count(task =>
        Left(task) < 1 || stand.MadeUpIds.Contains(task.LiveOfferId) || Progress(task) >= task.Amount);

    public string[] TakenIds => [.. stand.TakenIds.Select(static id => $"{id}")];

    /// <summary>What the player has gathered.</summary>
    public object Info => new { UserId = $"{player.Id}", purse.Exp, Coin = purse.Coins, VipType = HasPass ? 1 : 0, MaxExp = $"{MostExp}" };

    /// <summary>What the player has paid in the store.</summary>
    public object Purchases => new
    {
        UserId = $"{player.Id}",
        TotalPurchase = Spending.Sum(player, round.Begin, round.End),
        TodayPurchase = Spending.Sum(player, player.Now.Date, round.End),
        days = Spending.Days(player, round.Begin, round.End),
        GearType = Offers.Count(offer => Progress(offer) >= offer.Amount),
    };

    public object[] Receipts => [.. Spending.Paid(player, round.Begin, round.End).Select(receipt => Spending.Show(player, receipt))];

    /// <summary>Every offer by its id, as the player has it. Each activity's records take out of a row what they know.</summary>
    public Dictionary<string, Dictionary<string, object>> Rows =>
        Offers.ToDictionary(static offer => $"{offer.LiveOfferId}", offer => new Dictionary<string, object>
        {
            [form.IdName] = $"{offer.LiveOfferId}",
            ["DesignId"] = $"{offer.LiveOfferId}",
            ["Remain"] = $"{Left(offer)}",
            ["LimitNum"] = $"{Left(offer)}",
            ["ProgressValue"] = $"{(offer.Goal == LiveGoal.Deeds ? Math.Min(Progress(offer), offer.Amount) : Progress(offer))}",
            ["state"] = StateOf(offer),
            ["purchasedDate"] = DateOf(offer),
        });

    /// <summary>Some activities have shorter rounds than the one whose pass it is.</summary>
    private bool HasPass
    {
        get
        {
            LiveRound time = LiveRound.Of(player, form.Purse, past);
            return Spending.Has(player, LiveForm.Of(form.Purse).Pass, time.Begin, time.End);
        }
    }

    private int MostExp => LiveOffer.Of(player.World, form.Purse).Max(static offer => offer.Amount);

    /// <summary>A pass opens its activity until that is over, and a second one nothing more.</summary>
    public static bool IsOpen(Player player, PromotionType pass) => player.World.IsRegional && pass != PromotionType.None
        && Array.Find(LiveForm.All, form => form.Pass == pass) is { } form && new LiveVisit(player, form).HasPass;

    /// <summary>What activities sell in the store can be had on their days only, and a pass as long as its activity runs.</summary>
    public static bool IsSoldNow(Player player, OvPromotionDesign pack)
    {
        if (!player.World.IsRegional) return true;
        LiveOffer[] offers = [.. player.World.Tables.All<LiveOffer>().Where(offer => offer.PromotionDesignId == pack.PromotionDesignId)];
        return (offers.Length == 0 || Array.Exists(offers, offer => LiveRound.Of(player, offer.Activity).On(offer).Has(player.Now)))
            && Array.TrueForAll(LiveForm.All, form =>
                form.Pass == PromotionType.None || form.Pass != pack.PromotionType || LiveRound.Of(player, form.Activity).Has(player.Now));
    }

    public LiveRound TimeOf(LiveOffer offer) => round.On(offer);

    public string StateOf(LiveOffer offer) => $"{form.States[Place(offer)]}";

    /// <param name="argument">The offer's id, or what it asks for. 0 stands for everything that can be had.</param>
    public void Take(int argument)
    {
        if (argument == 0)
        {
            LiveOffer[] ready =
                [.. Offers.Where(offer => offer.PromotionDesignId == 0 && Place(offer) == Ready && player.Meets(offer.RequirementString))];
            if (ready.Length == 0) throw new Refusal("There is nothing to be had just now.");
            LiveOffer[] fitting = [.. StoreRooms.Fitting(player.Ship, ready.SelectMany(offer => Enumerable.Repeat(offer, Left(offer))),
                static offer => OvResourceGroup.ParseRewardStrings(offer.RewardString))];
            // What finds no place waits, and isn't paid for. When that is all of it, the first one says so.
            foreach (LiveOffer offer in fitting.DefaultIfEmpty(ready[0])) TakeOffer(offer);
        }
        else TakeOffer(Array.Find(Offers, offer => (form.IsTakenByAmount ? offer.Amount : offer.LiveOfferId) == argument)
            ?? throw new Refusal(World.Missing));
        player.Save(stand);
        if (purse != stand) player.Save(purse);
    }

    /// <summary>Takes the price for a missed task, which then counts as done.</summary>
    public void MakeUp(int argument)
    {
        LiveOffer task = Array.Find(Offers, offer => offer.LiveOfferId == argument && offer.MakeUpPrice > 0)
            ?? throw new Refusal(World.Missing);
        if (Place(task) != Missed) throw new Refusal("There is still time for this one. It would rather be done.");
        player.Pay(new(CurrencyType.Ridudiv, task.MakeUpPrice));
        stand.MadeUpIds.Add(argument);
        player.Save(stand);
    }

    /// <summary>What is bought in the last days still brings what comes on the days after it.</summary>
    public void SendLate()
    {
        if (player.Now < round.End) return;
        foreach (LiveOffer offer in Offers.Where(offer =>
            offer.Goal == LiveGoal.DaysSincePaid && Left(offer) > 0 && Progress(offer) >= offer.Amount))
        {
            NoteTaken(offer);
            player.Save(stand);
            Inbox.Deliver(player, $"{LiveEvent.Of(player.World, form.Activity).Title}, {offer.Title}: it is still yours.",
                offer.RewardString);
        }
    }

    /// <summary>Takes what the player had earned since then and not fetched in time. Tasks still bring experience and coins, too.</summary>
    public string TakeLeft()
    {
        LiveOffer[] left = [.. Offers.Where(offer => offer is { PromotionDesignId: 0, RidudivPrice: 0, CoinPrice: 0 }
            && offer.Goal is not (LiveGoal.None or LiveGoal.DaysSincePaid) && EndOf(offer) > past && EndOf(offer) <= player.Now
            && Place(offer, EndOf(offer).AddSeconds(-1)) == Ready && player.Meets(offer.RequirementString))];
        if (left.Length == 0) return "";
        foreach (LiveOffer offer in left) Book(offer);
        player.Save(stand);
        if (purse != stand) player.Save(purse);
        return OvResourceGroup.Sum(left.Select(static offer => offer.RewardString));
    }

    /// <param name="day">Some activities have other offers each day; null for those of all.</param>
    public static LiveOffer[] OffersOf(World world, LiveForm form, LiveRound round, DateTime? day)
    {
        LiveOffer[] all = [.. LiveOffer.Of(world, form.Activity)];
        int program = round.ProgramOf(all.Select(static offer => offer.Round).DefaultIfEmpty().Max());
        return Array.FindAll(all, offer => (offer.Round == 0 || offer.Round == program)
            && (!form.IsDaily || day is not { } date || round.On(offer).Has(date)));
    }

    private void TakeOffer(LiveOffer offer)
    {
        if (offer.PromotionDesignId != 0) throw new Refusal("The bank sells this one.");
        switch (Place(offer))
        {
            case Waits: throw new Refusal("This one isn't ready yet.");
            case Had: throw new Refusal("You have had this already.");
            case Missed: throw new Refusal("Its time is over.");
        }
        if (!player.Meets(offer.RequirementString)) throw new Refusal("You don't meet the requirements for this yet.");
        if (purse.Coins < offer.CoinPrice) throw new Refusal("You don't have enough coins for this.");
        if (offer.RidudivPrice + offer.CoinPrice > 0
            && !Array.TrueForAll(OvResourceGroup.ParseRewardStrings(offer.RewardString), player.HasPlaceFor)) throw new Refusal(NoPlace);
        if (offer.RidudivPrice > 0) player.Pay(new(CurrencyType.Ridudiv, offer.RidudivPrice));
        Book(offer);
        // Tomorrow it would be gone, or cost something.
        if (offer.RidudivPrice == 0 && (form.IsDaily || offer.MakeUpPrice > 0))
            player.Grant(offer.RewardString, Rest.Waits($"\"{offer.Title}\": your ship had no place for this."));
        else player.Grant(offer.RewardString, Rest.Refused);
    }

    private void Book(LiveOffer offer)
    {
        purse.Coins += offer.RewardCoins - offer.CoinPrice;
        purse.Exp += offer.RewardExp;
        NoteTaken(offer);
    }

    private void NoteTaken(LiveOffer offer)
    {
        stand.TakenIds.Add(offer.LiveOfferId);
        stand.TakenDays.Add((int)(player.Now - Turn.Origin).TotalDays);
    }

    /// <summary>What was done on its day waits as long as the activity lasts, where nobody can buy it back.</summary>
    private DateTime EndOf(LiveOffer offer) => offer.Goal == LiveGoal.Deeds ? round.End : round.On(offer).End;

    private int Place(LiveOffer offer) => Place(offer, player.Now);

    private int Place(LiveOffer offer, DateTime now)
    {
        if (Left(offer) < 1) return Had;
        if (stand.MadeUpIds.Contains(offer.LiveOfferId)) return Ready;
        LiveRound time = round.On(offer);
        bool isDone = Progress(offer) >= offer.Amount && (!offer.IsPremium || HasPass);
        if (now >= (isDone && offer.MakeUpPrice == 0 ? EndOf(offer) : time.End)) return Missed;
        return isDone && now >= time.Begin ? Ready : Waits;
    }

    /// <summary>How often the player can still have it.</summary>
    public int Left(LiveOffer offer)
    {
        // The store sells it once.
        if (offer.PromotionDesignId != 0)
            return Spending.Paid(player, round.Begin, round.End)
                .Any(receipt => receipt.PromotionDesignId == offer.PromotionDesignId) ? 0 : 1;
        return Math.Max(0, offer.Limit - stand.TakenIds.Count(id => id == offer.LiveOfferId));
    }

    public int Progress(LiveOffer offer)
    {
        (DateTime from, DateTime until) = round.On(offer);
        return offer.Goal switch
        {
            LiveGoal.Deeds => Diary.Count(player, offer.Objective, from, until),
            LiveGoal.Spent => Diary.Count(player, ObjectiveType.SpendRidudiv, from, until),
            LiveGoal.Experience => purse.Exp,
            LiveGoal.PaidSum => Spending.Sum(player, from, until),
            LiveGoal.PaidDays => Spending.Days(player, from, until),
            LiveGoal.DaysSincePaid =>
                Spending.Paid(player, from, until)
                    .Select(receipt => (player.Now.Date - receipt.PurchaseDate.Date).Days + 1).DefaultIfEmpty().Max(),
            LiveGoal.TasksDone => new LiveVisit(player, LiveForm.Of(ActivityID.DailyTasks), past).TasksDone,
            _ => offer.Amount,
        };
    }

    private string DateOf(LiveOffer offer) =>
        stand.TakenIds.IndexOf(offer.LiveOfferId) is var place and >= 0 ? $"{Turn.Origin.AddDays(stand.TakenDays[place]):s}" : "";
}
