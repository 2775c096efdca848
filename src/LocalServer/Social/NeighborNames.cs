using System.Text.RegularExpressions;

namespace Orvane.LocalServer;

/// <summary>
/// The tables' captains, ships and fleets as the reader's language calls them. They stand in many records, also in records within
/// records, and always under their English names. What players have called so is called so in every language.
/// </summary>
internal static partial class NeighborNames
{
    /// <summary>A reply with the names that its reader knows.</summary>
    public static string Tell(World world, string reply)
    {
        IReadOnlyDictionary<string, string> told = world.Tables.NamesIn(world.Asker?.Language ?? world.Language);
        return told.Count == 0 ? reply : Name().Replace(reply, name =>
            told.TryGetValue(name.Value, out string? known) && !IsGiven(world, name.Value) ? known : name.Value);
    }

    /// <summary>
    /// True when a player has called themselves, their fleet or its starbase so. The starbases of the tables' fleets have accounts, too.
    /// </summary>
    public static bool IsGiven(World world, string name) => CaptainNames.IsTaken(world, name)
        || People.Players(world).Any(user =>
            (user.Name == name || user.AllianceName == name) && world.Tables.Find<Fleet>(user.AllianceId) == null);

    /// <summary>True for each of its names: players type what they have read.</summary>
    public static bool IsCalled(World world, string name, Func<string, bool> isMeant) => isMeant(name) || isMeant(world.Say(name));

    // Whoever hires somebody gives them a name.
    [GeneratedRegex("(?<=(?<!Character)Name=(?:\"|&quot;))[^\"&]+")]
    private static partial Regex Name();
}
