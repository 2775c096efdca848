/*
 * Starts games again and again on one disk and checks which tables are fetched, which come from
 * their copies, and that the game has the same in memory either way. AssertAsked compares the
 * requests since they were last taken, and taking them empties the list. So a start whose requests
 * don't matter must be followed by TakeRequests or MakeCaptain before the next is counted.
 * Describe and Leagues turn what is loaded into a text and a number that can be compared between
 * games. Other tests cover a clock that jumps, another language and notifications that outlast a
 * run.
 */
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Tests.Startup;

public sealed class StartTests : Starts
{
    /// <summary>What each start asks.</summary>
    private static readonly string[] always = ["DeviceLogin16", "GetLatestVersion4", "GetShipByUserId", "GetTodayLiveOps2",
        "LoginCheck", "global8.php"];

    [Fact]
    public async Task Tables_are_fetched_once_and_again_when_they_change()
    {
        Bench game = Start();
        // Nothing is on the disk yet, so both bundles are fetched. There is no captain either, so
        // no list of belongings is asked for.
        AssertAsked([StaticTables, DynamicTables]);
        int leagues = Leagues(game);
        MakeCaptain(game);

        // In the same game, then in new ones.
        game.Do(() => GameController.ReloadGame());
        Wait(game);
        AssertHome(game);
        AssertAsked(["ListAllUserDataFirst"]);
        AssertHome(game = Start());
        AssertAsked(["ListAllUserDataFirst"]);
        Assert.Equal(leagues, Leagues(game));

        // One league more on the server: the static bundle alone is fetched again, and the count
        // goes up by one.
        await Server.Change("Leagues", "</Leagues>", "<League LeagueId=\"99\" LeagueName=\"Beyond\"/></Leagues>");
        AssertHome(game = Start());
        AssertAsked([StaticTables, "ListAllUserDataFirst"]);
        Assert.Equal(leagues + 1, Leagues(game));
    }

    /// <summary>Some servers hand out each table and each kind of record alone; the regional ones do.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_comes_one_by_one_is_the_same(bool isRegional)
    {
        Bench game = Start();
        MakeCaptain(game);
        // By this start the tables lie on the disk in bundles. What it has in memory is the
        // measure for the starts that follow.
        AssertHome(game = Start());
        string whole = Describe(game);
        await Server.Close();
        await Server.Open(isRegional);
        if (!isRegional)
        {
            // The common edition takes bundles unless this preference is set. It is written to the
            // game's own disk and must be saved before the start that reads it.
            Prefs prefs = new(Disk, Assert.Fail);
            prefs.Set("disableUnionDownload", 1);
            prefs.Save();
        }

        // The tables are on the disk: in bundles until now, one by one from now on.
        AssertHome(game = Start(isRegional));
        Assert.Equal(whole, Describe(game));
        string[] requests = Server.TakeRequests();
        // The copies from the bundles serve for single tables too, while the records of the player
        // now come kind by kind.
        Assert.DoesNotContain(StaticTables, requests);
        Assert.Contains("ListRoomsViaAccessToken", requests);
        Assert.Equal(isRegional, requests.Contains("ListProductDesigns"));

        // Without version numbers, and with one copy replaced by an empty list, the leagues must
        // be fetched again, but the item designs, whose copy is untouched, must not.
        game.Do(() => StoredData.ClearPlayerPrefVersionNumbers());
        Disk.Write("Data/ChinaTapTap/Leagues.txt", "<Leagues/>"u8);
        AssertHome(game = Start(isRegional));
        Assert.Equal(whole, Describe(game));
        requests = Server.TakeRequests();
        Assert.Contains("ListLeagues2", requests);
        Assert.DoesNotContain("ListItemDesigns2", requests);
    }

    /// <summary>The regional edition signs what it asks for on its way.</summary>
    [Fact]
    public async Task A_clock_that_was_wrong_once_keeps_nobody_out()
    {
        await Server.Close();
        await Server.Open(isRegional: true);
        MakeCaptain(Start(isRegional: true));
        // One jump forwards and one backwards, each followed by a start on the disk that the
        // earlier starts have written.
        foreach (int days in new[] { 300, -300 })
        {
            Server.Clock.Move(TimeSpan.FromDays(days));
            Bench game = Start(isRegional: true);
            AssertHome(game);
            // Two seconds allow for the way. A time kept from before the jump would be far
            // outside.
            game.Do(() => Assert.Equal(Server.Clock.GetUtcNow().DateTime, My.Now, TimeSpan.FromSeconds(2)));
        }
    }

    [Fact]
    public void Copies_that_cannot_be_read_are_fetched_again()
    {
        MakeCaptain(Start());
        AssertHome(Start());
        // The list is copied first, because the loop writes to the files that are being listed.
        // Without its last 20 bytes, a table's XML is no longer closed.
        foreach (string file in Disk.List("Data").ToArray()) Disk.Write(file, Disk.Read(file).AsSpan(..^20));
        Bench game = Start();
        // One click may not mend everything, as several copies are damaged. Up to four messages
        // are accepted, counted from 0 to 3; a fifth fails.
        for (int messages = 0; game.IsShown(Alert); messages++)
        {
            Assert.Contains("Parse error", game.TextOf($"{Alert}/message"));
            Assert.InRange(messages, 0, 3);
            GoOn(game);
        }
        AssertHome(game);
        AssertHome(Start());
        // The starts so far may fetch what was damaged. From here on nothing but the player's
        // belongings may be asked for, which shows that good copies are back on the disk.
        Server.TakeRequests();
        AssertHome(Start());
        AssertAsked(["ListAllUserDataFirst"]);
    }

    [Fact]
    public async Task In_another_language_all_tables_are_fetched_again()
    {
        Bench game = Start();
        MakeCaptain(game);
        AssertHome(Start());
        int id = game.Ask(() => My.User.Id);
        // Changes the language in the server's record, so the game learns of it at its next start.
        await Server.Server.Do(world =>
        {
            OvUser user = world.Player(id).Get<OvUser>();
            user.LanguageKey = "de";
            return world.Player(id).Save(user);
        });
        Server.TakeRequests();
        AssertGerman(Start());
        // The names inside the tables depend on the language, so both bundles come again. The
        // language file is asked for at the second German start too, the tables are not.
        AssertAsked([StaticTables, DynamicTables, "ListAllUserDataFirst", "de.xml"]);
        AssertGerman(Start());
        AssertAsked(["ListAllUserDataFirst", "de.xml"]);

        static void AssertGerman(Bench game)
        {
            AssertHome(game);
            game.Do(static () =>
                Assert.Equal("Labor Stufe 1",
                    RoomManager.Instance.roomDesignList.First(static room => room.RoomType == RoomType.Research).RoomName));
        }
    }

    [Fact]
    public void What_is_still_to_come_is_told_of_in_the_next_run_too()
    {
        MakeCaptain(Start());
        Bench game = Start();
        // Two notes, due after 1 and 8 hours. The first falls into the 2 hours that this run still
        // sees; the second comes due in the next run, after 2 + 7 = 9 hours.
        game.Do(static () =>
        {
            foreach (int hours in new[] { 1, 8 })
                NotificationController.Instance().SendNotification("Upgrade", $"{hours}h", My.DeviceTime.AddHours(hours),
                    NotificationType.UpgradeRoom, hours);
        });
        game.Skip(TimeSpan.FromHours(2));
        game = Start();
        game.Stage.SetFocus(false);
        game.Skip(TimeSpan.FromHours(7));
        game.Run(1.1f);
        // The notes are read from the new game's device, so the one for 1 hour must not turn up
        // here, neither kept nor sent late.
        Assert.Equal(["Upgrade: 8h"], game.Device.Notes);
    }

    /// <summary>
    /// Messages are listened to beside the way, and letters and a new captain's first name are asked for after it: those requests
    /// come at any time.
    /// </summary>
    private void AssertAsked(string[] more) =>
        Assert.Equal([.. always.Concat(more).Order(StringComparer.Ordinal)], Server.TakeRequests()
            .Where(static request => request is not ("PusherAuth" or "ListChanges" or "GetRandomName" or "ListFriends"
                or "ListSystemMessagesForUser3")));

    /// <summary>What the game has in memory.</summary>
    private static string Describe(Bench game)
    {
        string text = "";
        // Leagues calls Do again inside this one, so Do has to bear being nested.
        game.Do(() =>
        {
            OvMainShip ship = My.Ship;
            text = $"{ship.Rooms.Length} rooms with {ship.Rooms.Sum(room => room.RoomActions.Count)} orders, {ship.Characters.Length} crew, "
                + $"{ship.Items.Sum(item => item.Quantity)} things, {Leagues(game)} leagues, {RoomManager.Instance.roomDesignList.Count} room designs";
        });
        return text;
    }

    /// <summary>
    /// Counts the leagues, and on the way makes sure that an item design and a sprite can be found,
    /// so every use also checks that those tables were loaded.
    /// </summary>
    private static int Leagues(Bench game)
    {
        int leagues = 0;
        game.Do(() =>
        {
            Assert.NotNull(ItemManager.Instance.GetItemDesignByID(2));
            Assert.NotNull(SpriteManager.GetSpriteByKey("effect/sparks/hot#2"));
            leagues = LeagueManager.Instance.Leagues.Count;
        });
        return leagues;
    }
}
