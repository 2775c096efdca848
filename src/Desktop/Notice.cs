using Orvane.Game.Engine.Config;
using Orvane.Game.Startup;
using Orvane.Headless;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Says in a window why there will be no game: who starts it by a click sees no console.</summary>
internal static class Notice
{
    public static void Show(string reason, IFiles content)
    {
        try
        {
            using Ending ending = new();
            using Window window = new("Orvane", 960, 540, content);
            // The player's own folder belongs to somebody else, or can't be written.
            MemoryFiles data = new();
            Platform platform = new(content, data, new Prefs(data, Console.Error.WriteLine), new SoundLog(), window.Fonts, window.Display,
                new Computer(Console.Error.WriteLine));
            GameRun run = new(platform, typeof(Configuration).Assembly) { Entering = GameLookups.Enter };
            new Question("The game can't start", "{0}", "Ok") { Values = [reason] }.Ask(run, window, ending);
        }
        catch (LaunchException fault)
        {
            Console.Error.WriteLine(fault.Message);
        }
    }
}
