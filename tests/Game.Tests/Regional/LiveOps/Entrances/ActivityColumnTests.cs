/*
 * Checks the column of activity buttons in the home scene: which buttons it has, where it stands
 * beside the ship, and when the badges on it go out and return. Open goes through the same menu
 * call for any activity and then lets the game settle. Badges are read in two ways: HasBadge looks
 * at the red point drawn on a button, while IsNew asks RedPointSystem by its dotted path. Some
 * tests move the player's clock, since offers and badges change with the day.
 */
using Orvane.Game.Home.Scene;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Badges;
using Orvane.Game.Regional.LiveOps.Entrances;
using Orvane.Game.Regional.Novice.Shop;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.LiveOps.Entrances;

/// <summary>A captain of the regional edition, with all its activities.</summary>
public sealed class ActivityColumnTests : IClassFixture<SharedRegion>
{
    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public ActivityColumnTests(SharedRegion region)
    {
        server = region.Server;
        visit = new(server: server);
    }

    private Bench Game => visit.Game;

    /// <summary>
    /// Read from the buttons in the order in which they stand, so comparing the array also checks
    /// their order.
    /// </summary>
    private string[] Titles =>
        visit.Ask(() =>
            Game.Stage.Find<ActivityButtonPanel>()!.Object.Children.Select(static button => button.Find("timerText")!.Get<Text>()!.Value)
                .ToArray());

    [Fact]
    public void What_has_been_bought_leaves_the_column()
    {
        Game.Run(1);
        Assert.Equal(["Day Shop", "Post Week", "Sphere", "Offers", "First Purchase", "Bank", "Reward Store", "Star Party"], Titles);
        // The column is not told about the change; it has to notice within the next second that
        // the offer has been used.
        Game.Do(static () => My.User.ActivatedPromotionsString = "1000035");
        Game.Run(1);
        Assert.DoesNotContain("First Purchase", Titles);
    }

    [Fact]
    public void Beside_it_all_rooms_of_a_large_ship_are_in_view()
    {
        HomeVisit large = new(shipLevel: 6, server: server);
        Assert.True(IsFree(), "after a jump");
        MainSceneController before = large.Home;
        large.Do(static () => HomeScene.Return());
        // Waits for another controller, because the old scene still counts as home until it is
        // replaced.
        large.Game.RunUntil(() => large.Game.IsHome && large.Home != before);
        large.Game.Run(1);
        Assert.True(IsFree(), "from a scene at home");

        bool IsFree()
        {
            SceneObject column = large.Game.Stage.Find<ActivityButtonPanel>()!.Object;
            // Each room's left edge must be at or beyond the column's right edge, both in screen
            // pixels.
            return large.Home.playerShipEntity!.roomEntities.TrueForAll(room =>
                EdgeOf(room.Object!, -large.Home.focusCamera.ZoomAt(0)) >= EdgeOf(column, large.Home.uiCanvas.Scale));
        }

        // Half the width is added to the centre, so a negative scale gives the left edge. With the
        // centre at 300, a width of 4 and 20 pixels a unit, the right edge is 340 and the left
        // 260.
        float EdgeOf(SceneObject item, float pixels) => large.Game.PixelOf(item).X + item.Box.Size.X / 2 * pixels;
    }

    [Fact]
    public void The_shop_knows_what_the_player_can_buy_and_its_badge_comes_back_the_next_day()
    {
        Assert.True(IsNew("Main.Shop"));
        Open(ChinaActivityType.RiduDivStore);
        Assert.False(IsNew("Main.Shop"));
        string first = visit.Ask(static () => ActivityManager.Instance.availableRiduDivStoreItems[0].DailyShopDesignID!);
        // The answer is handed to the manager by hand, because the service returns it as text and
        // does not update the held items itself.
        Game.Do(() =>
            ActivityService.Instance.PurchaseCatalogForChina(int.Parse(first),
                static ended =>
                    ActivityManager.Instance.UpdateRiduDivStoreItemInfoData(ActivityReplies.Read<RiduDivStoreInfo>(ended).Value!)));
        Game.Settle();
        Assert.Equal("2", visit.Ask(() => ActivityManager.Instance.GetstarBoxStoreItemById(first)!.Remain));

        visit.Player.Clock.Move(TimeSpan.FromDays(1));
        Game.Run(1);
        // The new day lights the badge again without the shop having been opened, and yesterday's
        // item is no longer on offer.
        Assert.True(IsNew("Main.Shop"));
        Open(ChinaActivityType.RiduDivStore);
        Assert.DoesNotContain(first,
            visit.Ask(static () =>
                ActivityManager.Instance.availableRiduDivStoreItems.Select(static item => item.DailyShopDesignID).ToArray()));
    }

    [Fact]
    public void The_star_party_s_own_badge_goes_out_once_the_player_has_looked_there()
    {
        Assert.Equal((true, true), (HasBadge("Star Party"), IsNew("Main.StarParty")));
        Open(ChinaActivityType.StarPartyPanel);
        // The other button's badge is checked too, so that putting out one cannot have cleared the
        // whole column.
        Assert.Equal((false, true), (HasBadge("Star Party"), HasBadge("Day Shop")));
    }

    [Fact]
    public void A_badge_above_others_shines_until_the_last_of_them_is_out()
    {
        string[] theme = ["Main.Theme.ThemeActivity", "Main.Theme.ThemeTask", "Main.Theme.ThemeDailyGift",
            "Main.Theme.ThemeLimitedGift", "Main.Theme.ThemeShop"];
        foreach (string badge in theme)
        {
            // Asserted before each one is put out, so the parent is seen shining while even one of
            // the five remains.
            Assert.True(IsNew("Main.Theme"));
            Game.Do(() => ActivityBadges.PutOut(badge));
        }
        Assert.False(IsNew("Main.Theme"));
        Assert.False(IsNew("Main.HaoPing"));
    }

    private void Open(ChinaActivityType type)
    {
        Game.Do(() => ActivityMenus.Open(type));
        Game.Settle(1);
    }

    /// <summary>
    /// Single makes the test fail if the title is missing or stands twice, instead of reporting the
    /// badge of some other button.
    /// </summary>
    private bool HasBadge(string title) => visit.Ask(() => Game.Stage.Find<ActivityButtonPanel>()!.Object.Children
        .Single(button => button.Find("timerText")!.Get<Text>()!.Value == title).Find("redPointImage")!.Active);

    private bool IsNew(string badge) => visit.Ask(() => RedPointSystem.IsShowRedPoint(badge));
}
