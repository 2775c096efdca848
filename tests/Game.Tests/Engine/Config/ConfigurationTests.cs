/*
 * Checks how stored preferences, the display and the server's data turn into the game's settings.
 * The tests write preferences or manager state directly and then read Configuration, which shows
 * the result. Three subjects are covered: the window and its size, the name of the server, and the
 * question of whether a sale is shown. Much of the state sits in singletons, so each test sets
 * what it depends on before it reads.
 */
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Offers;

namespace Orvane.Game.Tests.Engine.Config;

public sealed class ConfigurationTests
{
    private readonly Bench bench = Benches.Shipped();
    private Prefs Prefs => bench.Stage.Platform.Prefs;
    private static Configuration Settings => Configuration.Instance;

    [Fact]
    public void The_game_begins_with_what_the_player_has_chosen()
    {
        Prefs.Set("TargetFPS", 30);
        Prefs.Set("WindowMode", (int)WindowMode.Borderless);
        Prefs.Set("ZoomSensitivity", 2.5f);
        Prefs.Set("ShowAllBankOffers", 1);
        // The preferences must be stored before this call, which applies them to the display and
        // the settings.
        Configuration.Begin(new());
        IDisplay display = bench.Stage.Platform.Display;
        Assert.Equal((30, WindowMode.Borderless, 2.5f, true),
            (display.FrameRate, display.Mode, Settings.zoomSensitivity, Configuration.showAllBankOffers));
    }

    [Fact]
    public void The_window_opens_as_the_player_left_it()
    {
        bench.Stage.Screen = new(1100, 750);
        bench.Do(() => Settings.KeepWindow());
        bench.Stage.Platform.Display.Show(WindowMode.Maximized, 0, 0);
        bench.Stage.Screen = new(1920, 1080);
        // The second call has to store the new mode but leave the size alone. If it took the
        // maximized 1920 by 1080, the window would have no smaller size to go back to.
        bench.Do(() => Settings.KeepWindow());
        Assert.Equal((new ScreenSize(1100, 750), (int)WindowMode.Maximized),
            (Configuration.WindowSize(Prefs, bench.Stage.Platform.Display), Prefs.GetInt("WindowMode")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_full_screen_keeps_the_size_of_the_window_that_there_was_before(bool isTried)
    {
        bench.Stage.Screen = new(900, 506);
        bench.Do(() =>
        {
            if (isTried) PCConfiguration.Instance.Try(WindowMode.Borderless, 1920, 1080);
            else PCConfiguration.Instance.ToggleFullScreen();
        });
        bench.Stage.Screen = new(1920, 1080);
        // This is called only when the screen is already full, so 900 by 506 must have been kept
        // before that. Both ways into the full screen, the trial and the toggle, have to manage
        // it.
        bench.Do(() => Settings.KeepWindow());
        Assert.Equal(new ScreenSize(900, 506), Configuration.WindowSize(Prefs, bench.Stage.Platform.Display));
    }

    [Theory]
    [InlineData(1366, 768, 1280, 720)]
    [InlineData(3840, 2160, 2560, 1440)]
    public void The_first_window_follows_the_monitor(int width, int height, int windowWidth, int windowHeight)
    {
        IDisplay display = bench.Stage.Platform.Display;
        // No window size has been stored, so it is derived from the monitor and comes out smaller
        // than it: 1366 by 768 gives 1280 by 720.
        display.Show(WindowMode.FullScreen, width, height);
        Assert.Equal(new ScreenSize(windowWidth, windowHeight), Configuration.WindowSize(Prefs, display));
    }

    [Fact]
    public void Some_switches_are_stored_the_other_way_round()
    {
        // With nothing stored, all three are off.
        Assert.Equal((false, false, false),
            (Settings.BattleOptimizerEnabled, Settings.HapticFeedbackEnabled, Settings.LowerFPSEnabled));
        // For these first two keys a stored zero means on, although one is named Enabled and the
        // other Disabled. The third switch has no key of its own here: a target of 30 frames turns
        // it on.
        Prefs.Set("BattleOptimizerEnabled", 0);
        Prefs.Set("HapticFeedbackDisabled", 0);
        Prefs.Set("TargetFPS", 30);
        Assert.Equal((true, true, true),
            (Settings.BattleOptimizerEnabled, Settings.HapticFeedbackEnabled, Settings.LowerFPSEnabled));
    }

    /// <summary>
    /// An address that matches none of the deployment's falls back to production, as the last case
    /// shows.
    /// </summary>
    [Theory]
    [InlineData("http://prod", "Prod", true)]
    [InlineData("http://tap", "ChinaTapTap", true)]
    [InlineData("http://region-dev", "ChinaDev", false)]
    [InlineData("http://nowhere", "Prod", true)]
    public void A_server_is_known_by_its_address(string address, string name, bool isProduction)
    {
        Configuration.Deployment = new() { ProdURL = "http://prod", TapTapURL = "http://tap", ChinaDevURL2 = "http://region-dev" };
        FeatureManager.ApiUrl = address;
        Assert.Equal((name, isProduction), (Settings.Server, Settings.IsProdEnvironment));
    }

    [Fact]
    public void A_stored_server_name_counts_before_the_address()
    {
        Prefs.Set("OverrideFirebase", 1);
        Prefs.Set("configServer", "Prod2");
        // Server gives the stored name itself, while ServerName reduces Prod2 to Prod.
        Assert.Equal(("Prod2", "Prod"), (Settings.Server, Settings.ServerName));
        // The name is compared with its capitals. One that isn't recognised counts as Dev, unlike
        // an unknown address, which counts as Prod.
        Prefs.Set("configServer", "prod2");
        Assert.Equal("Dev", Settings.Server);
    }

    /// <summary>
    /// Tutorial step 58 is the first that allows a sale. A player who hasn't paid is greeted on the
    /// first day even without a running sale, but no longer on the second. For the others the sale
    /// must still be running and be of a type they can use.
    /// </summary>
    [Theory]
    [InlineData(57, 1, UserType.Verified, false, SaleType.Item, false)] // still in the tutorial
    [InlineData(58, 1, UserType.Verified, true, SaleType.None, true)] // the bank greets newcomers
    [InlineData(58, 2, UserType.Verified, true, SaleType.None, false)]
    [InlineData(58, 1, UserType.UserTypePaying, true, SaleType.None, false)]
    [InlineData(58, 30, UserType.UserTypePaying, true, SaleType.Item, false)]
    [InlineData(58, 30, UserType.UserTypePaying, false, SaleType.Item, true)]
    [InlineData(58, 30, UserType.UserTypePaying, false, SaleType.FleetGift, false)] // they have no fleet
    [InlineData(58, 30, UserType.UserTypePaying, false, SaleType.None, false)]
    public void The_sale_is_offered_to_whom_it_is_meant_for(int tutorial, int days, UserType buyer, bool isOver, SaleType type,
        bool isOffered)
    {
        DateTime now = bench.Clock.GetUtcNow().UtcDateTime;
        UserManager.Instance.user = new()
            { TutorialStatus = tutorial, CreationDate = now.AddDays(-days), UserType = buyer, RidudivFromTill = -500 };
        // The end lies one hour before or after the bench's clock, so isOver alone decides whether
        // the sale still runs.
        SettingsManager.Instance.liveOps = new LiveOps { SaleType = type, SaleItemMask = 1, SaleEndDate = now.AddHours(isOver ? -1 : 1) };
        Assert.Equal(isOffered, Configuration.ShouldShowRidudivSale());
    }

    [Fact]
    public void A_room_is_on_sale_for_those_who_have_not_enough_of_it()
    {
        DateTime now = bench.Clock.GetUtcNow().UtcDateTime;
        UserManager.Instance.user = new() { TutorialStatus = 58, CreationDate = now.AddDays(-30), UserType = UserType.UserTypePaying };
        SettingsManager.Instance.liveOps = new()
            { SaleType = SaleType.Room, SaleItemMask = 1, SaleArgument = 3, SaleQuantity = 2, SaleEndDate = now.AddDays(1) };
        // Design 4 is registered with design 3 as its root. The sale names 3, so the rooms of
        // design 4 below count towards it only through this entry.
        RoomManager.Instance.OnParsingDesignFromUnionContainer(new()
        {
            RoomDesignsContainer = new() { roomDesigns = { new() { RoomDesignId = 4, RootRoomDesignId = 3 } } },
        });
        OvMainShip ship = new();
        ShipManager.Instance.ResetPlayerShip(ship);
        ship.OvMainRooms.Add(new() { RoomId = 1, RoomDesignId = 4 });
        // One room is fewer than the sale's quantity of 2, so it is offered. The second room
        // reaches that number and ends the offer. The rooms are added to the ship that the manager
        // already holds, so no further reset is needed.
        Assert.True(Configuration.ShouldShowRidudivSale());
        ship.OvMainRooms.Add(new() { RoomId = 2, RoomDesignId = 4 });
        Assert.False(Configuration.ShouldShowRidudivSale());
    }
}
