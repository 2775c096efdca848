using Orvane.Game.Engine.Config;
using Orvane.Game.Startup;
using Orvane.Headless;
using Orvane.Runtime;
using SDL;

namespace Orvane.Desktop;

/// <summary>Tells or asks the player something before there is a game, in a window of its own.</summary>
internal static class Notice
{
    /// <summary>Says why there will be no game.</summary>
    public static void Show(LaunchException refusal, IFiles content) =>
        Ask(Question.NoStart(refusal.Reason, refusal.Values), content);

    /// <summary>In a box of the system's, for when there can be no window of the game's.</summary>
    public static unsafe void ShowPlainly(string message) =>
        SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Orvane", message, null);

    /// <summary>The place of the chosen answer; null when the player leaves.</summary>
    public static int? Ask(Question question, IFiles content)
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
            return question.Ask(run, window, ending);
        }
        catch (LaunchException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return null;
        }
    }
}
