using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Orvane.Headless;
using Orvane.Runtime;

namespace Orvane.Desktop.Tests;

public sealed class LaunchTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("orvane-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void A_second_game_on_the_same_data_is_refused_until_the_first_has_ended()
    {
        using (DataFolder.Open(folder))
            Assert.Contains("already running", Assert.ThrowsAny<LaunchException>(() => DataFolder.Open(folder)).Message);
        DataFolder.Open(folder).Dispose();
    }

    [Fact]
    public void A_link_that_is_opened_beside_a_running_game_reaches_it_once_or_says_why_not()
    {
        using DataFolder running = DataFolder.Open(folder);
        DataFolder.LeaveLink(folder, "ovs://news");
        Assert.Equal(["ovs://news", null], [running.TakeLink(), running.TakeLink()]);
        Directory.CreateDirectory(Path.Combine(folder, "link"));
        Assert.Contains("can't be written", Assert.Throws<LaunchException>(() => DataFolder.LeaveLink(folder, "ovs://news")).Message);
    }

    /// <summary>A full disk refuses whatever is written, as a closed terminal does.</summary>
    [Fact]
    public void What_the_terminal_does_not_take_ends_no_game()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Elsewhere there is no disk that is always full.");
        using DataFolder running = DataFolder.Open(Path.Combine(folder, "Orvane"));
        using Process game = Process.Start(new ProcessStartInfo("sh", ["-c", "exec dotnet Orvane.Desktop.dll ovs://news > /dev/full"])
        {
            WorkingDirectory = AppContext.BaseDirectory, Environment = { ["XDG_DATA_HOME"] = folder },
        })!;
        game.WaitForExit();
        Assert.Equal((0, "ovs://news"), (game.ExitCode, running.TakeLink()));
    }

    [Fact]
    public void Whoever_joins_a_running_game_finds_their_own_captain_whoever_comes_first()
    {
        string path = Path.Combine(folder, "Orvane");
        string felix, idris;
        using (DataFolder first = Join("", 0), second = Join("", 0))
        {
            (felix, idris) = (first.Path, second.Path);
            first.Sign("Felix Pepper");
            second.Sign("Idris Tumbler");
        }
        // Also when they were there first.
        using DataFolder host = DataFolder.Open(path);
        using DataFolder again = Join("Felix Pepper, Idris Tumbler", 1);
        Assert.Equal(idris, again.Path);
        Assert.Null(DataFolder.OpenForGuest(path, static _ => null));
        using DataFolder other = Join("Felix Pepper", 1), last = Join("Felix Pepper", 0);
        Assert.Equal(felix, last.Path);
        Assert.Equal(4, new[] { host, again, other, last }.DistinctBy(static folder => folder.Path).Count());

        DataFolder Join(string known, int answer) => DataFolder.OpenForGuest(path, guests =>
        {
            Assert.Equal(known, string.Join(", ", guests));
            return answer;
        })!;
    }

    /// <summary>The host's folder has keys of guests from the time before they had their own.</summary>
    [Fact]
    public void The_first_guest_gets_the_keys_of_guests_and_none_that_opens_the_hosts_ship()
    {
        const string Guests = "GUID 127.0.0.1:4000", Phone = "MvToken";
        string path = Path.Combine(folder, "Orvane");
        using DataFolder host = DataFolder.Open(path);
        Prefs hosts = Keys(path);
        foreach (string name in new[] { "GUID", "refreshToken", Phone, Guests }) hosts.Set(name, "1");
        hosts.Save();
        Assert.Equal([Guests], Join());
        // As older games left the folder, and then with a phone of the guest's own.
        hosts = Keys(path + " guest 1");
        foreach (string name in new[] { "GUID", Phone }) hosts.Set(name, "1");
        hosts.Save();
        Assert.Equal([Guests], Join());
        Prefs own = Keys(path + " guest 1");
        own.Set(Phone, "2");
        own.Save();
        Assert.Equal([Guests, Phone], Join());

        Prefs Keys(string place) => new(new DiskFiles(place), Assert.Fail, "keys.json");

        IEnumerable<string> Join()
        {
            using DataFolder guest = DataFolder.OpenForGuest(path, static _ => 0)!;
            return Keys(guest.Path).Names.Order();
        }
    }

    [Fact]
    public void A_guest_whose_name_cannot_be_read_still_finds_their_captain()
    {
        string path = Path.Combine(folder, "Orvane"), own = path + " guest 1";
        using (DataFolder guest = DataFolder.OpenForGuest(path, static _ => 0)!) guest.Sign("Felix Pepper");
        using FileStream held = new(Path.Combine(own, "captain"), FileMode.Open, FileAccess.Read, FileShare.None);
        using DataFolder again = DataFolder.OpenForGuest(path, static guests => Array.IndexOf(guests, "Orvane guest 1"))!;
        Assert.Equal(own, again.Path);
    }

    [Fact]
    public void A_guest_whose_folder_cannot_be_written_keeps_nobody_else_away()
    {
        string path = Path.Combine(folder, "Orvane");
        Directory.CreateDirectory(Path.Combine(path + " guest 1", "running"));
        using (DataFolder guest = DataFolder.OpenForGuest(path, static guests => guests.Length)!) guest.Sign("Felix Pepper");
        using DataFolder again = DataFolder.OpenForGuest(path, static guests => Array.IndexOf(guests, "Felix Pepper"))!;
        Assert.Contains("cannot be written", Assert.Throws<LaunchException>(() => DataFolder.OpenForGuest(path, static _ => 0)).Message);
    }

    [Fact]
    public void A_game_that_finds_no_space_for_the_captains_name_closes_all_the_same()
    {
        using DataFolder data = DataFolder.Open(folder);
        Directory.CreateDirectory(Path.Combine(folder, "captain"));
        data.Sign("Felix Pepper");
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_named()
    {
        string file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        Assert.Contains(file, Assert.Throws<LaunchException>(() => DataFolder.Open(Path.Combine(file, "below"))).Message);
    }

    [Fact]
    public void A_fault_is_logged_once_with_its_place_and_the_log_before_stays()
    {
        using (LogBook log = new(folder, TextWriter.Null))
        {
            for (int frame = 7; frame < 10; frame++) log.Write(new(LogLevel.Error, "The lift fell.", "MainScene", frame));
            Assert.True(log.HasErrors);
        }
        using LogBook next = new(folder, TextWriter.Null);
        Assert.Matches(@"^[\d:]+ Error in [\w.+]+, MainScene, frame 7: The lift fell\.$",
            File.ReadAllText(Path.Combine(folder, "log-before.txt")).Trim());
        Assert.False(next.HasErrors);
    }

    [Fact]
    public void A_log_that_another_program_holds_keeps_no_game_from_beginning()
    {
        File.WriteAllText(Path.Combine(folder, "log.txt"), "");
        // Only some systems refuse to move what is being read, but all refuse this.
        Directory.CreateDirectory(Path.Combine(folder, "log-before.txt"));
        using StringWriter console = new();
        using LogBook log = new(folder, console);
        log.Error("The lift fell.");
        Assert.EndsWith("The lift fell.", console.ToString().Trim());
    }

    [Fact]
    public void The_server_stays_where_it_was_unless_another_program_has_the_place()
    {
        int place = Ports.Take();
        Prefs prefs = new(new DiskFiles(folder), Assert.Fail);
        prefs.Set(ServerHandle.PortKey, place);
        Assert.Equal(place, Serve());
        Assert.Contains($"--server http://127.0.0.1:{place}", File.ReadAllText(Path.Combine(folder, "log.txt")));
        using TcpListener other = new(IPAddress.Loopback, place);
        other.Start();
        int next = Serve();
        Assert.NotEqual(place, next);
        Assert.Equal(next, new Prefs(new DiskFiles(folder), Assert.Fail).GetInt(ServerHandle.PortKey));
        // A place that the system has come to keep for itself, as it does with this one unless the tests run as root.
        prefs.Set(ServerHandle.PortKey, 2);
        Assert.InRange(Serve(), 1, ushort.MaxValue);

        int Serve()
        {
            using LogBook log = new(folder, TextWriter.Null);
            using ServerHandle server = new(Options.Read([]), folder, prefs, log);
            return new Uri(server.FindAddress(Assert.Null)).Port;
        }
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("/usr/bin/xterm")]
    [InlineData("xterm")]
    [InlineData("javascript:alert(1)")]
    [InlineData("")]
    public void Only_web_and_mail_addresses_are_opened(string address) => Assert.False(new Computer(_ => { }).Open(address));

    [Theory]
    [InlineData("--server", "nowhere")]
    [InlineData("--server", "file:///tmp")]
    [InlineData("--server")]
    [InlineData("--serve", "http://example.org")]
    [InlineData("--channel", "nowhere")]
    public void A_wrong_option_is_refused(params string[] arguments) => Assert.Throws<LaunchException>(() => Options.Read(arguments));

    [Fact]
    public void The_server_and_the_edition_can_be_chosen()
    {
        Options options = Options.Read(["--regional", "--server", "http://example.org:8080"]);
        Assert.Equal((true, "http://example.org:8080/"), (options.IsRegional, options.Server?.ToString()));
        Assert.Equal([true, false], ((string[])["TapTap", "Steam"]).Select(static name => Options.Read(["--channel", name]).IsRegional));
    }
}
