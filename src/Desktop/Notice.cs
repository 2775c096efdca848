using Orvane.Game.Engine.Config;
using Orvane.Game.Startup;
using Orvane.Headless;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Says why there will be no game, in a window of its own.</summary>
internal static class Notice
{
    public static void Show(LaunchException refusal, IFiles content)
    {
        try
        {
            using Ending ending = new();
            // The player's own folder belongs to somebody else, or can't be written.
            MemoryFiles data = new();
            Prefs prefs = new(data, Console.Error.WriteLine);
            using Window window = new("Orvane", prefs, content);
            Platform platform = new(content, data, prefs, new SoundLog(), window.Fonts, window.Display,
                new Computer(Console.Error.WriteLine));
            GameRun run = new(platform, typeof(Configuration).Assembly) { Entering = GameLookups.Enter };
            Question.NoStart(refusal.Reason, refusal.Values).Ask(run, window, ending);
        }
        catch (LaunchException fault)
        {
            Console.Error.WriteLine(fault.Message);
        }
    }
}
