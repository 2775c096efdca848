using System.Runtime.CompilerServices;

namespace Orvane.Game;

/// <summary>
/// Marks what a subject that is not built yet must offer. Such a member does the least harmful thing: it answers nothing,
/// reports failure to its callback, or leaves the state as it is. Searching for this call lists what is missing.
/// </summary>
internal static class Pending
{
    private static readonly PerRun<HashSet<(string File, string Member)>> Known = new(() => []);

    /// <summary>Logs the name of the calling member, once a game.</summary>
    public static void Note([CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        if (Known.Value.Add((file, member)))
            GameRun.Current.Log.Info($"{Path.GetFileNameWithoutExtension(file)}.{member} is not built yet.");
    }

    /// <summary>The same, for a member that has to answer something.</summary>
    public static T Noted<T>(T answer, [CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        Note(member, file);
        return answer;
    }
}
