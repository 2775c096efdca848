using Orvane.Game.Competition.Tasks;
using Orvane.Game.Home.Crew;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Player = Orvane.Headless.Player;

namespace Orvane.Game.Tests.Store.Payments;

/// <summary>Each request is sent by a game and kept by the server, and both agree on what the player has then.</summary>
public sealed class SpendingTests
{
    private const int Gas = 2, Minerals = 3, Sticker = 3741;

    private readonly Player player = Player.AtHome(shipLevel: 5);
    private readonly Bench game;
    private readonly List<string> heard = [];

    public SpendingTests()
    {
        player.Change<OvUser>(static user => user.Credits = 10_000);
        game = player.PlayAboard();
    }

    [Fact]
    public void Missing_gas_and_minerals_can_be_had_for_ridudiv()
    {
        int gas = Stock(Gas);
        int minerals = Stock(Minerals);
        Do(() => PurchaseManager.Instance.BuyItemWithRidudiv(Gas, 1000, Purchased));
        Do(() => PurchaseManager.Instance.BuyItemsWithRidudiv(Gas, 500, Minerals, 2000, Purchased));
        Do(() => PurchaseManager.Instance.BuyItemWithRidudiv(Minerals, int.MaxValue, Purchased));
        Do(() => PurchaseManager.Instance.BuyItemWithRidudiv(Minerals, -5, Purchased));
        Assert.Equal(["", "", "Not enough ridudiv.", "Please choose how many."], heard);
        Assert.Equal((gas + 1500, minerals + 2000), (Stock(Gas), Stock(Minerals)));
        // floor(10^0.73) + 1, floor(5^0.73) + 1 and floor(20^0.73) + 1.
        Assert.Equal(10_000 - 6 - 4 - 9, player.Get<OvUser>().Credits);
        game.Do(() =>
        {
            Assert.Equal((gas + 1500, minerals + 2000),
                (My.Ship.TotalGas, My.Ship.TotalMinerals));
            Assert.Equal(10_000 - 6 - 4 - 9, My.Purse.Ridudiv);
        });
    }

    [Fact]
    public void Nobody_buys_the_same_twice_while_the_server_has_more_to_do()
    {
        using RestartingServer server = new();
        Player buyer = Player.AtHome(shipLevel: 5, server);
        buyer.Change<OvUser>(static user => user.Credits = 10_000);
        Bench own = buyer.PlayAboard();
        int price = own.Ask(static () => My.Ship.TotalGas) + 1000, ridudiv = 0;
        (int, int)? left = null;
        own.Do(() => PaymentHelper.Instance.Raise(PaymentHelper.Instance, price.ToGasObject(),
            () => left = (My.Ship.TotalGas - price, My.Purse.Ridudiv)));
        own.Run(0.5f);
        server.Loses = static path => path.EndsWith("/MarkCharactersNotNew", StringComparison.Ordinal);
        own.Do(() =>
        {
            ridudiv = My.Purse.Ridudiv;
            own.Named("okPurchaseButton").Get<Button>()!.Click!();
            CharacterManager.Instance.MarkCharactersNotNew(null);
        });
        own.Await(() => left != null || own.IsShown("okPurchaseButton"));
        Assert.Equal((0, ridudiv - 6), left);
        server.Loses = static _ => false;
        own.Settle(1);
        Assert.Equal((buyer.See(static player => player.Ship.TotalGas), buyer.Get<OvUser>().Credits),
            own.Ask(static () => (My.Ship.TotalGas, My.Purse.Ridudiv)));
        Assert.Equal(price, own.Ask(static () => My.Ship.TotalGas));
    }

    [Fact]
    public void So_many_ridudiv_float_by_in_a_day()
    {
        for (int i = 0; i < 12; i++) Do(() => RewardManager.Instance.AddRiduDiv(1));
        Assert.Equal(10_010, player.Get<OvUser>().Credits);
        game.Skip(TimeSpan.FromDays(1));
        Do(() => RewardManager.Instance.AddRiduDiv(5));
        Do(() => RewardManager.Instance.AddRiduDiv(1));
        Assert.Equal(10_011, player.Get<OvUser>().Credits);
    }

    [Fact]
    public void The_box_and_the_merchants_goods_come_once_a_day()
    {
        int crew = player.All<OvCharacter>().Count;
        LiveOps offers = OvObject.Deserialize<LiveOps>(player.Ask("/LiveOpsService/GetTodayLiveOps2").Element("LiveOps")!.ToString())!;
        void Collect(DailyRewardStatus status, int argument) =>
            Do(() => RewardManager.Instance.CollectDailyReward(status, argument, ended => heard.Add(ended.Message)));
        Collect(DailyRewardStatus.Box, 5);
        Collect(DailyRewardStatus.Box, 5);
        Collect(DailyRewardStatus.Cargo1, 99);
        Collect(DailyRewardStatus.HeroCrew, offers.HeroCrewId);
        Collect(DailyRewardStatus.FreeShipHullRepair, 0);
        Assert.Equal(["", "You have had this today.", "The merchant has something else today.", "", "This isn't given out here."], heard);
        Assert.Equal(crew + 1, player.All<OvCharacter>().Count);
        int goals = player.All<OvAchievement>().Sum(static goal => goal.ProgressValue);
        game.Do(() =>
        {
            Assert.Equal(crew + 1, My.Ship.Characters.Length);
            Assert.Equal((int)(DailyRewardStatus.Box | DailyRewardStatus.HeroCrew), My.User.ServerDailyRewardStatus);
            Assert.Equal(goals, AchievementManager.Instance.GetAchievementList().Sum(static goal => goal.ProgressValue));
        });
        game.Skip(TimeSpan.FromDays(1));
        Collect(DailyRewardStatus.Box, 5);
        Assert.Equal("", heard[^1]);
    }

    [Fact]
    public void A_code_works_once_and_its_gift_waits_in_the_inbox()
    {
        foreach (string code in new[] { "dearorvane", "DEARORVANE", "nothing" })
            Do(() => RewardManager.Instance.RedeemCode(code, ended => heard.Add(ended.Message)));
        Assert.Equal(["", "You have used this code already.", "There is no such code. Please look at it once more."], heard);
        Assert.Equal("ridudiv:50|item:3712|item:131x3", Assert.Single(player.All<OvMessage>()).ActivityArgument);
    }

    [Fact]
    public void A_purchase_brings_what_the_tables_say_and_counts_once()
    {
        void Buy(string product, int promotion, string transaction) =>
            Do(() => PurchaseManager.Instance.StartRoutine(PurchaseManager.Instance.PurchaseRidudivRoutine(product,
                promotion, product, "", transaction,
            ended => heard.Add($"{ended.Value!.Product} {ended.Value.Ridudiv} {ended.Error?.ErrorCode ?? ErrorCode.NoError} {ended.Value.HasItems} {ended.Message}"))));
        string first = $"{Guid.NewGuid()}";
        Buy("500ridudiv", 0, first);
        Buy("500ridudiv", 0, first);
        Buy("sale2", 12, $"{Guid.NewGuid()}");
        Buy("500ridudiv", 12, $"{Guid.NewGuid()}");
        Assert.Equal(["500ridudiv 500 NoError False ", "500ridudiv 0 AlreadyVerifiedReceipt False This purchase has been granted already.",
            "sale2 400 NoError True ", "500ridudiv 0 PurchaseBundleInfoNotFound False This offer has another price."], heard);
        Assert.Equal((10_900, 100), (player.Get<OvUser>().Credits, player.Get<OvUser>().PurchaseRewardPoints));
        Assert.Equal(1, Stock(Sticker));
    }

    private int Stock(int itemDesignId) =>
        player.All<OvMainItem>().Where(item => item.ItemDesignId == itemDesignId).Sum(item => item.Quantity);

    private void Purchased(Outcome ended) => heard.Add(ended.Message);

    private void Do(Action action)
    {
        game.Do(action);
        game.Settle();
    }
}
