using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Home.Items;

/// <summary>Captains who do one thing only, as well and as often as they can. None of it is a living.</summary>
public sealed class EasyMoneyTests : IDisposable
{
    private const int Days = 60, MostADay = 40, MostEntries = 20, Parcel = 3711, IronOre = 5;

    private readonly RestartingServer server = new(isRegional: true);

    public void Dispose() => server.Dispose();

    /// <summary>They look for a wheel that pays, and turn no other. What a turn brings on average counts: some are lucky.</summary>
    [Fact]
    public void Nobody_lives_on_the_wheel()
    {
        Player gambler = Rich();
        double won = 0;
        for (int day = 0; day < Days; day++)
        {
            won += gambler.See(own =>
            {
                LiveOffer ten = own.World.Get<LiveOffer>(400702);
                double card = Income(own, ten.RewardString) / ten.Amount, worth = 0;
                WheelVisit wheel = new(own);
                try
                {
                    while (true)
                    {
                        if (Chance(own, wheel) + card >= (double)ten.RidudivPrice / ten.Amount)
                        {
                            if (wheel.Refill(ten.Amount).Length > 0) continue;
                            double gain = Income(own, ten.RewardString) + ten.Amount * Chance(own, wheel) - ten.RidudivPrice;
                            wheel.Turn(ten);
                            worth += gain;
                        }
                        else if (wheel.HasFreePrizes) wheel.Renew();
                        else break;
                    }
                }
                catch (Refusal)
                {
                    // It will turn again next week.
                }
                return worth;
            });
            gambler.Clock.Move(TimeSpan.FromDays(1));
        }
        Check(won);

        static double Chance(LocalServer.Player own, WheelVisit wheel) =>
            wheel.Cells.Sum(cell => cell.Weight * Income(own, cell.Prize.RewardString)) / wheel.Cells.Sum(static cell => cell.Weight);
    }

    /// <summary>They win every battle, but leave the last one of what ends with it, and enter again as long as that pays.</summary>
    [Fact]
    public void Nobody_lives_on_challenges()
    {
        Player winner = Rich();
        int before = winner.Get<OvUser>().Credits;
        double won = 0;
        for (int day = 0; day < Days; day++)
        {
            ChallengeDesign open = winner.See(static own =>
                own.World.Tables.All<ChallengeDesign>().First(challenge => challenge.IsOpen(own.Now)));
            int wins = open.Rewards.Count - (open.IsSinglePlay && open.EndDate - winner.Now > TimeSpan.FromDays(1) ? 1 : 0);
            string hoped = string.Join('|', open.Rewards.Take(wins).Select(static prize => prize.rewardString));
            for (int entry = 0; entry < MostEntries && winner.See(own => own.Get<OvUser>().EntryFee(open) <= Goods(own, hoped)); entry++)
            {
                if (winner.Ask("/ChallengeService/JoinChallenge2", ("challengeDesignId", open.ChallengeDesignId)).Refusal() != null) break;
                winner.Change<OvUser>(user => (user.ChallengeWins, user.ChallengeLosses) = (wins, open.Lives));
                string? prizes = (string?)winner.Ask("/ChallengeService/CollectReward", ("challengeDesignId", open.ChallengeDesignId))
                    .Attribute("rewards");
                won += winner.See(own => Goods(own, prizes ?? ""));
            }
            winner.Clock.Move(TimeSpan.FromDays(1));
        }
        Check(winner.Get<OvUser>().Credits - before + won);
    }

    /// <summary>Four new captains buy what the till pays for each day, and want to leave all of it to the fifth.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_lives_on_the_first_days_of_others(bool isRegional)
    {
        const int Roll = 21;
        RestartingServer? place = isRegional ? server : null;
        Player main = Player.AtHome(4, place);
        Player[] others = [.. Enumerable.Range(0, 4).Select(_ => Player.AtHome(2, place))];
        foreach (Player trader in others.Append(main))
        {
            trader.Save(new OvResearch { ResearchDesignId = 80, ResearchState = ResearchState.Completed });
            trader.Do(static own => own.Change(user =>
            {
                user.CreationDate = own.Now;
                user.Trophy = 0;
            }));
        }
        main.Change<OvUser>(static user => user.Trophy = 1000);
        main.Do(static own => own.Receive(new(CurrencyType.Item, Days * 4, IronOre), Rest.Comes));
        double income = -main.Get<OvUser>().Credits;
        for (int day = 0; day < Days; day++)
        {
            foreach (Player other in others)
            {
                other.Ask("/UserService/PurchaseRidudiv4", ("productId", "sale00"), ("promotionDesignId", Roll),
                    ("transactionKey", Guid.NewGuid()));
                other.Do(static own => own.Receive(new(CurrencyType.Item, 1, Parcel), Rest.Comes));
                Carry(main, IronOre, other, Math.Max(1, other.Get<OvUser>().Credits));
                if (Carry(other, Parcel, main, 1)) income += main.See(static own => Income(own, $"item:{Parcel}"));
                Empty(other, IronOre);
                Empty(main, Parcel);
            }
            foreach (Player trader in others.Append(main)) trader.Clock.Move(TimeSpan.FromDays(1));
        }
        Check(income + main.Get<OvUser>().Credits);

        // A full locker would stop them, too.
        static void Empty(Player trader, int what) => trader.Do(own =>
        {
            foreach (OvMainItem stack in own.All<OvMainItem>().Where(item => item.ItemDesignId == what).ToArray()) own.Delete(stack);
        });

        static bool Carry(Player from, int what, Player to, int price)
        {
            int stack = from.All<OvMainItem>().Find(item => item.ItemDesignId == what)!.ItemId;
            from.Ask("/MarketService/SellItem3", ("itemId", stack), ("quantity", 1), ("currencyType", CurrencyType.Ridudiv),
                ("currencyValue", price));
            return from.All<OvSale>().Find(static sale => sale.SaleStatus == SaleStatus.Listed) is { } sale
                && to.Ask("/MarketService/Purchase4", ("saleId", sale.SaleId)).Refusal() == null;
        }
    }

    private Player Rich()
    {
        Player player = Player.AtHome(10, server);
        player.Change<OvUser>(static user => user.Credits = 100_000);
        return player;
    }

    private static void Check(double income) => Assert.True(income / Days <= MostADay, $"{income / Days:0} ridudiv a day");

    /// <summary>What members get for it on the market, and the ridudiv in it.</summary>
    private static double Income(LocalServer.Player own, string rewards) => Goods(own, rewards)
        + OvResourceGroup.ParseRewardStrings(rewards).Where(static part => part.resourceType == CurrencyType.Ridudiv)
            .Sum(static part => part.quantity);

    private static double Goods(LocalServer.Player own, string rewards) =>
        OvResourceGroup.ParseRewardStrings(rewards).Where(static part => part.resourceType == CurrencyType.Item)
            .Sum(part => own.World.Get<ItemDesign>(part.resourceId) is { IsTradable: true } design
                ? MarketRules.Worth(design, part.quantity) * (100 - MarketRules.LeastTax) / 100.0 : 0);
}
