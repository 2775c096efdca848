using System.Runtime.CompilerServices;

namespace Orvane.Game;

/// <summary>
/// Marks what a subject that is not built yet must offer. Such a member does the least harmful thing: it answers nothing,
/// reports failure to its callback, or leaves the state as it is. Searching for this call lists what is missing.
/// </summary>
internal static class Pending
{
    private static readonly PerRun<HashSet<(string File, string Member)>> known = new(() => []);

    /// <summary>What a caller is told, and may show to the player.</summary>
    public const string Failure = "This is not built yet.";

    /// <summary>Logs the name of the calling member, once a game.</summary>
    public static void Note([CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        if (known.Value.Add((file, member)))
            GameRun.Current.Log.Info($"{Path.GetFileNameWithoutExtension(file)}.{member} is not built yet.");
    }

    /// <summary>The same, for what a player has asked for: they are told.</summary>
    public static void Tell([CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        Note(member, file);
        if (GameRun.Current.Stage.Templates.Has("AlertPanel")) AlertController.ShowAlert("Being fitted".Translate(), "This door is still in its wrapping. The fitters say soon, and mean it.".Translate());
    }

    /// <summary>The same, for a member that has to answer something.</summary>
    public static T Noted<T>(T answer, [CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        Note(member, file);
        return answer;
    }

    /// <summary>The same, for a request: whoever waits for it hears that it failed.</summary>
    public static void Fail(Action<Outcome>? done, [CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        Note(member, file);
        done?.Invoke(new OvServerMessage(Failure));
    }

    public static void Fail<T>(Action<Outcome<T>>? done, [CallerMemberName] string member = "", [CallerFilePath] string file = "") where T : notnull
    {
        Note(member, file);
        done?.Invoke(new OvServerMessage(Failure));
    }
}
