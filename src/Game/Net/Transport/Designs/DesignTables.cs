namespace Orvane.Game.Net.Transport.Designs;

/// <summary>All tables of this game, whichever manager has them.</summary>
internal static class DesignTables
{
    private static readonly PerRun<Dictionary<string, IDesignTable>> known = new(() => []);

    public static void Add(IDesignTable table) => known.Value[table.Entry.Name] = table;

    /// <summary>Their managers come into being with <see cref="DataUnionManager"/>.</summary>
    public static IDesignTable Find(string name) => known.Value[name];
}
