using Orvane.Headless;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Draws one scene, or any other template alone, as it stands when its opening animation has ended.</summary>
internal static class Viewer
{
    private const string Usage = "Usage: tools/view NAME [FILE] [--size 1920x1080]";

    public static int Run(string[] arguments)
    {
        (string[] names, string size) = arguments is [.. var others, "--size", var given] ? (others, given) : (arguments, "1280x720");
        if (names.Length is not (1 or 2) || size.Split('x') is not [var across, var down]
            || !int.TryParse(across, out int width) || !int.TryParse(down, out int height)) throw new LaunchException(Usage);
        string file = names.Length == 2 ? names[1] : $"shots/{names[0]}.png";

        // The server starts while the window opens.
        Task server = Task.Run(static () => TestServer.Instance);
        using Window window = new(names[0], width, height, new DiskFiles(TestServer.Content), waitsForScreen: false);
        server.Wait();
        Bench game = Player.AtHome(shipLevel: 3).Play();
        game.Stage.Screen = new(width, height);
        game.Show(names[0]);
        do window.Show(game.Stage);
        while (window.IsLoading);
        Window.SavePicture(file);

        foreach (LogLine line in game.Log) Console.Error.WriteLine(line);
        return game.Log.Exists(line => line.Level == LogLevel.Error) ? 1 : 0;
    }
}
