using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Tests.Startup.Files;

public sealed class DamagedFileTests : Starts
{
    [Fact]
    public void Whichever_file_is_damaged_the_next_start_is_at_home_with_the_same_player()
    {
        Bench game = Start();
        MakeCaptain(game);
        int player = Who(game);
        game = Start();
        AssertHome(game);
        int[] tables = TablesOf(game);
        foreach (string name in new[] { "keys.json", "prefs.json", "Settings.txt", "Files.txt", "ListAllStaticDesigns.txt", ".txt" })
        {
            foreach (string file in Disk.List("").Where(file => file.EndsWith(name, StringComparison.Ordinal)).ToArray()) Spoil(file);
            game = Start();
            int alerts = 0;
            while (game.IsShown(Alert))
            {
                Assert.Equal(("Error", "An XML Parse error has occurred. Please try again."),
                    (game.TextOf($"{Alert}/title"), game.TextOf($"{Alert}/message")));
                alerts++;
                GoOn(game);
            }
            Assert.Equal(name switch { ".txt" => 2, "Settings.txt" or "Files.txt" => 1, _ => 0 }, alerts);
            AssertHome(game);
            Assert.Equal(player, Who(game));
            game.Settle();
            Assert.Equal(tables, TablesOf(game));
        }
    }

    /// <summary>Some files are empty, some are cut and some hold noise.</summary>
    private void Spoil(string file)
    {
        byte[] left = Disk.Read(file);
        switch (file.Length % 3)
        {
            case 0: left = []; break;
            case 1: left = left[..(left.Length / 2)]; break;
            case 2: new Random(1).NextBytes(left = [.. left]); break;
        }
        Disk.Write(file, left);
    }

    /// <summary>How many rows some of them have.</summary>
    private static int[] TablesOf(Bench game)
    {
        int[] rows = [];
        game.Do(() => rows =
        [
            FileManager.Instance.GetAllFiles().Count, RoomManager.Instance.roomDesignList.Count, SettingsManager.Instance.NewsDesigns.Count,
            TaskManager.Instance.TaskDesigns.Count, LeagueManager.Instance.Leagues.Count,
        ]);
        return rows;
    }

    private static int Who(Bench game) => game.Ask(() => My.User.Id);
}
