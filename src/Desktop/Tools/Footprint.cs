using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Game.Engine.Menus;
using Orvane.Headless;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>How much of the machine's memory the game and its server take: at home, and when much has been seen.</summary>
internal static class Footprint
{
    private const int ShipLevel = 5, Looks = 3, Restarts = 3, Most = 450;

    /// <summary>Nothing may grow, but it varies.</summary>
    private const double Growth = 1.05;

    public static int Run()
    {
        using RestartingServer server = new(isQuick: true);
        using Window window = new("Orvane", 1280, 720, TestServer.Shipped, isSeen: false);
        string folder = Directory.CreateTempSubdirectory("orvane").FullName;
        try
        {
            Player player = Player.AtHome(ShipLevel, server);
            player.Data = new DiskFiles(folder);
            Bench game = player.Start();
            Measure(game, window);
            MeasureClicks(new(seed: 1, game, player, server) { StaysOn = true }, game, window);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
        return 0;
    }

    private static void Measure(Bench game, Window window)
    {
        Watch(game, window, 10);
        Measure("memory at home", 300);
        double seen = 0;
        for (int i = 0; i < Looks; i++)
        {
            LookAround(game, window);
            if (i == 0) seen = Measure("when every panel has been open", Most);
        }
        Measure($"{Looks} times", seen * Growth);
        for (int i = 0; i < Restarts; i++) Restart(game, window);
        Measure($"after {Restarts} restarts", seen * Growth);
    }

    /// <summary>What the player meets for the first time is read and compiled, and stays. After an hour that is little.</summary>
    private static void MeasureClicks(Roamer roamer, Bench game, Window window)
    {
        Click(15);
        Measure("after 15 minutes of clicks", Most);
        Click(45);
        double seen = Measure("after an hour of clicks", Most);
        Click(60);
        Measure("after two hours of clicks", seen * Growth);

        void Click(int minutes)
        {
            double end = game.Stage.Clock.RealNow + minutes * 60;
            while (game.Stage.Clock.RealNow < end)
            {
                roamer.Step();
                Watch(game, window, 0.1f);
            }
            Restart(game, window);
        }
    }

    private static void Restart(Bench game, Window window)
    {
        game.Do(static () => GameController.ReloadGame());
        Watch(game, window, 10);
    }

    private static void LookAround(Bench game, Window window)
    {
        foreach (string panel in PanelNames.Free.Where(game.Stage.Templates.Has))
        {
            game.ShowPanel(panel);
            Watch(game, window, 0.5f);
            game.Do(MenuPanelController.CloseAllMenuPanels);
        }
    }

    private static void Watch(Bench game, Window window, float seconds)
    {
        for (float left = seconds; left > 0 || window.IsLoading; left -= 0.1f)
        {
            game.Run(0.1f);
            window.Show(game.Stage);
        }
    }

    /// <summary>What the player's system would show once the game stands still.</summary>
    private static double Measure(string when, double most)
    {
        Thread.Sleep(SystemMemory.Pause);
        double taken = Environment.WorkingSet / 1e6;
        Measurement.Print(when, Math.Round(taken), "MB", Math.Round(most));
        return taken;
    }
}
