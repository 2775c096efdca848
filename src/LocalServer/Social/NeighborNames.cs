using System.Text.RegularExpressions;

namespace Orvane.LocalServer;

/// <summary>
/// The tables' captains, ships and fleets as the reader's language calls them. They stand in many records, also in records within
/// records, and always under their English names. A player who is called like one of them is called so in every language.
/// </summary>
internal static partial class NeighborNames
{
    /// <summary>A reply with the names that its reader knows.</summary>
    public static string Tell(World world, string reply)
    {
        Dictionary<string, string> told = world.Tables.All<Fleet>().Select(static fleet => fleet.AllianceName)
            .Concat(world.Tables.All<Captain>().Select(static captain => captain.CaptainName))
            .Concat(world.Tables.All<ReadyShip>().Select(static ship => ship.ShipName))
            .Distinct().Select(name => (Name: name, Told: world.Say(name))).Where(static name => name.Told != name.Name)
            .ToDictionary(static name => name.Name, static name => name.Told);
        return told.Count == 0 ? reply : Name().Replace(reply, name =>
            told.TryGetValue(name.Value, out string? known) && !CaptainNames.IsTaken(world, name.Value) ? known : name.Value);
    }

    /// <summary>True for each of its names: players type what they have read.</summary>
    public static bool IsCalled(World world, string name, Func<string, bool> isMeant) => isMeant(name) || isMeant(world.Say(name));

    // Whoever hires somebody gives them a name.
    [GeneratedRegex("(?<=(?<!Character)Name=(?:\"|&quot;))[^\"&]+")]
    private static partial Regex Name();
}
