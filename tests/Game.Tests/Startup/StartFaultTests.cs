/*
 * Disturbs the start in one way at a time and checks what the player reads and whether the game
 * still gets home. The server fails at a step, is closed, refuses a table, sends a damaged list or
 * stays silent, or the disk is full. Where a test is to end at home, it first makes a captain with
 * an undisturbed start, because AssertHome looks for that captain's ship. Then it sets the fault,
 * starts again on the same disk, reads the alert and lets GoOn click it away. The fault has to be
 * set before the second Start, which returns only when a scene or an alert stands.
 */
using System.Net;
using System.Net.Sockets;
using Orvane.Game.Galaxy;
using Orvane.Game.Startup;

namespace Orvane.Game.Tests.Startup;

[TakesLong]
public sealed class StartFaultTests : Starts
{
    protected override bool SpoilsAnswers => true;

    /// <summary>The server stops to answer at each step in turn. When it is back, a click leads home.</summary>
    [Theory]
    [InlineData("GetLatestVersion4")]
    [InlineData("GetTodayLiveOps2")]
    [InlineData("DeviceLogin16")]
    [InlineData("global8.php")]
    [InlineData(StaticTables)]
    [InlineData(DynamicTables)]
    [InlineData("GetShipByUserId")]
    [InlineData("ListAllUserDataFirst")]
    public async Task A_server_in_trouble_keeps_nobody_waiting(string step)
    {
        Bench before = Start();
        MakeCaptain(before);
        // Otherwise the tables would come from the disk, and the rows that fail at a table would
        // not reach their step.
        before.Do(StoredData.ClearPlayerPrefVersionNumbers);
        Server.FailsFrom = step;
        Bench game = Start();
        Assert.Equal("Oops", game.TextOf($"{Alert}/title"));
        Assert.NotEqual("", game.TextOf($"{Alert}/message"));
        // The server must be back before the click, since GoOn tries again at once and waits for
        // the outcome.
        await Server.Close();
        await Server.Open();
        GoOn(game);
        AssertHome(game);
    }

    /// <summary>
    /// Each row has a piece of the settings, what replaces it, and the title and message to be
    /// read. The second row puts its attributes before MaxCrews and repeats that name, so the
    /// attribute itself is kept.
    /// </summary>
    [Theory]
    [InlineData("MinimumVersion=\"1.0.0\"", "MinimumVersion=\"1.0.1\"", "New Version",
        "A new version of Orvane is available. Please update to version 1.0.1 or above when available.")]
    [InlineData(" MaxCrews",
        " MaintenanceDate=\"2026-03-01T00:00:00\" MaintenanceTitle=\"Tea\" MaintenanceMessage=\"Back in an hour.\" MaxCrews", "Tea",
        "Back in an hour.")]
    public async Task A_closed_server_says_so_until_it_opens(string before, string after, string title, string message)
    {
        MakeCaptain(Start());
        await Server.Change("Settings", before, after);
        Bench game = Start();
        Assert.Equal((title, message), (game.TextOf($"{Alert}/title"), game.TextOf($"{Alert}/message")));
        // The server is still closed, so the same message must come back and not the game.
        GoOn(game);
        Assert.Equal(title, game.TextOf($"{Alert}/title"));
        // With the two texts swapped, the settings are again what they were.
        await Server.Change("Settings", after, before);
        GoOn(game);
        AssertHome(game);
    }

    /// <summary>
    /// Each row has the refused step, how the player's message begins, and a line that must stand
    /// in the log word for word.
    /// </summary>
    [Theory]
    [InlineData(StaticTables, "(Design Tables) Gone for tea.", "Design Tables download failed: Gone for tea.")]
    [InlineData("ListAllUserDataFirst", "(User Tables) Gone for tea.", "User Tables download failed: (User Tables) Gone for tea.")]
    [InlineData("GetShipByUserId", "Gone for tea.", "Failed Ship Download")]
    [InlineData("DeviceLogin16", "Gone for tea.", "User download failed: Gone for tea.")]
    public void Whoever_is_refused_a_table_reads_where_it_was_and_so_does_the_support(string step, string message, string note)
    {
        Bench before = Start();
        MakeCaptain(before);
        before.Do(StoredData.ClearPlayerPrefVersionNumbers);
        // The reply becomes one element named after the step, such as <DeviceLogin16
        // errorMessage="Gone for tea."/>. Other paths keep their text.
        Server.OnAnswer = (path, text) =>
            path.EndsWith(step, StringComparison.Ordinal) ? $"<{step} errorMessage=\"Gone for tea.\"/>" : text;
        Bench game = Start();
        Assert.StartsWith(message, game.TextOf($"{Alert}/message"));
        Assert.Contains(note, game.Log.Select(static line => line.Text));
    }

    [Fact]
    public void A_damaged_list_of_all_that_a_player_has_takes_nothing_from_the_game()
    {
        MakeCaptain(Start());
        Bench game = Start();
        AssertHome(game);
        // The list stays well-formed XML, but the value is no boolean, so reading fails inside a
        // record. It is damaged only now because the start needs the same list.
        Server.OnAnswer = static (path, text) =>
            path.EndsWith("ListAllUserDataFirst", StringComparison.Ordinal) ? text.Replace(" IsNew=\"false\"", " IsNew=\"fa|se\"") : text;
        string heard = "";
        game.Do(() =>
        {
            // Put into memory alone. If the game threw away the old values before it had read the
            // whole reply, the 40 would be lost.
            GalaxyManager.Instance.systemExplorationDict[3] = new() { StarSystemId = 3, ExplorationPercentage = 40 };
            DataUnionManager.Instance.DownloadCombinedData(ended => heard = ended.Message);
        });
        game.Settle();
        Assert.StartsWith("An XML Parse error has occurred.", heard);
        Assert.Equal(40, game.Ask(static () => GalaxyManager.Instance.GetStarSystemExploredPercentage(3)));
    }

    [Fact]
    public async Task Maintenance_that_is_to_come_is_told_once()
    {
        MakeCaptain(Start());
        // Unlike a closed server, one whose maintenance lies ahead lets the player in after the
        // message.
        await Server.Change("Settings", " MaxCrews", " MaintenanceDate=\"2026-03-03T12:30:59\" MaintenanceMessage=\"Tea.\" MaxCrews");
        Bench game = Start();
        Assert.Contains("beginning in 30 minutes", game.TextOf($"{Alert}/message"));
        GoOn(game);
        AssertHome(game);
        // A reload in the same run. AssertHome fails if an alert is shown, so a second telling
        // would be noticed.
        game.Do(() => GameController.ReloadGame());
        Wait(game);
        AssertHome(game);
    }

    [Fact]
    public void A_full_disk_is_told_before_the_game_begins()
    {
        // The limit is 100 << 20, which is 104,857,600 bytes. One byte less is refused before
        // anything is asked of the server, and exactly that much is enough further down.
        Disk.FreeBytes = (100 << 20) - 1;
        Bench game = Start();
        Assert.Contains("insufficient device storage", game.TextOf($"{Alert}/message"));
        Assert.Empty(Server.TakeRequests());
        game.Click($"{Alert}/button");
        Assert.True(game.Game.IsEnding);

        // One that fills up meanwhile costs a download, not the game.
        Disk.FreeBytes = 100 << 20;
        Disk.IsFull = true;
        Assert.False(Start().IsShown(Alert));
    }

    [Fact]
    public void A_server_that_is_too_busy_to_answer_is_given_up_after_a_minute()
    {
        using TcpListener silent = new(IPAddress.Loopback, 0);
        // It listens but accepts nobody: the system makes the connection, and no reply ever
        // follows. Port 0 lets the system choose a free one.
        silent.Start();
        // The bench must not wait for an answer here, as none will come. Start allows 150 seconds,
        // which leaves room for the time-out.
        Bench game = Start(address: $"http://{silent.LocalEndpoint}", isAnswered: false);
        Assert.Contains("Connection has timed out.", game.TextOf($"{Alert}/message"));
    }
}
