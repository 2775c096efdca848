namespace Orvane.Game.Tests.Store.Offers;

public sealed class MembershipTests
{
    private const int IronOre = 5, TradePermit = 80, MembersRock = 10, ScratchCard = 131;

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Members_have_one_more_stall_and_task_and_a_rock_of_their_own(bool isMember, int more)
    {
        Player player = Player.AtHome(3);
        player.Save(new OvResearch { ResearchDesignId = TradePermit, ResearchState = ResearchState.Completed });
        OvMainItem ore =
            player.Save(new OvMainItem { ItemDesignId = IronOre, Quantity = 20, ShipId = player.See(static own => own.Ship.ShipId) });
        if (isMember) player.Ask("/UserService/PurchaseRidudiv4", ("productId", "monthlymembership"), ("transactionKey", Guid.NewGuid()));
        int places = player.See(static own => own.Get<OvUser>().SaleCapacity);
        for (int i = 0; i < places + 2; i++)
            player.Ask("/MarketService/SellItem3", ("itemId", ore.ItemId), ("quantity", 1),
                ("currencyType", "Ridudiv"), ("currencyValue", 500));
        Assert.Equal(places + more, player.All<OvSale>().Count);
        string[] tasks = [.. player.Ask("/TaskService/ListTasksOfAUser").Descendants("Task")
            .Select(static task => (string)task.Attribute("TaskDesignId")!)];
        Assert.Equal(1 + more,
            player.See(own =>
                own.World.Tables.All<TaskDesign>()
                    .Count(design => design.TaskCategory == TaskCategory.Standard && tasks.Contains($"{design.TaskDesignId}"))));
        Assert.Equal(more, player.All<OvSystemMarker>().Count(static marker => marker.MarkerDesignId == MembersRock));
    }

    [Fact]
    public void Members_find_a_scratch_card_for_each_day_from_the_first_on()
    {
        Player player = Player.AtHome(3);
        int before = Cards();
        player.Clock.Move(player.Now.Date.AddHours(32) - player.Now);
        Join();
        DateTime joined = player.Now, end = joined.AddMonths(1);
        Assert.Equal(end, player.Get<OvUser>().VipExpiryDate);
        foreach ((int hours, int cards) in new[] { (0, 1), (24, 2), (87, 5) })
        {
            player.Clock.Move(TimeSpan.FromHours(hours));
            Open();
            Assert.Equal(cards, Cards() - before);
        }
        // Those of the last days wait beyond the end, also when the next month has begun, at whatever hours the player comes.
        player.Clock.Move(end.AddDays(9).AddHours(15) - player.Now);
        Join();
        Open();
        Assert.Equal((end.Date - joined.Date).Days + 2, Cards() - before);

        void Join() => player.Ask("/UserService/PurchaseRidudiv4", ("productId", "monthlymembership"), ("transactionKey", Guid.NewGuid()));
        void Open() => player.Ask("/UserService/CollectDailyReward2", ("dailyRewardStatus", DailyRewardStatus.Box), ("argument", 0));
        int Cards() => player.All<OvMainItem>().Where(static item => item.ItemDesignId == ScratchCard).Sum(static item => item.Quantity);
    }
}
