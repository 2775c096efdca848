namespace Orvane.Game.Regional.League.Arena;

/// <summary>What the arenas are called. A language that has no names for them counts them.</summary>
internal static class ArenaNames
{
    public static string Of(int arena)
    {
        string key = $"天龙 {arena} 擂台";
        string name = key.Translate();
        return name == key ? "天龙 {0} 擂台".Translate(arena) : name;
    }
}
