namespace Orvane.LocalServer;

/// <summary>Chance that follows from what is asked, such as a day and a place: the same on every machine and after every start.</summary>
internal static class Almanac
{
    /// <summary>A number from 0, below the count.</summary>
    public static int Draw(int count, params ReadOnlySpan<int> question)
    {
        uint mix = 2166136261;
        foreach (int part in question)
            for (int shift = 0; shift < 32; shift += 8) mix = unchecked((mix ^ (uint)(part >> shift & 255)) * 16777619);
        return (int)((mix ^ mix >> 15) % (uint)count);
    }
}
