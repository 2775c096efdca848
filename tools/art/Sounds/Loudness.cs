namespace Orvane.Art.Sounds;

/// <summary>
/// How loud everything is, decided here alone and as ears weigh it. What is constant stays in the background, and what is rare is
/// noticed. Ten usual sounds at once and music over them stay below full scale.
/// </summary>
internal static class Loudness
{
    /// <summary>Half of that at which sound is made: nobody will hear the difference over a battle.</summary>
    public const int Rate = Track.Rate / 2;

    /// <summary>In LUFS: of music as a whole, and of the loudest moment of all else.</summary>
    private const double Music = -21.5, Rare = -15.5, Usual = -18.5, Constant = -22.5;

    /// <summary>However short a sound is, it leaves room for nine others.</summary>
    private const double HighestPeak = 0.36;

    /// <summary>A name that ends with a hyphen or a slash stands for all that begin so.</summary>
    private static readonly string[] rare =
    [
        "battle/foghorn", "battle/hit/noon", "battle/ion-cannon", "battle/ship-end", "crew/wake", "interface/defeat",
        "interface/fanfare", "interface/level-up", "interface/new-hull", "interface/qualify", "interface/treasure",
        "interface/victory", "ship/jump", "ship/jump-arrive",
    ];

    private static readonly string[] constant =
    [
        "battle/alarm", "battle/arm", "battle/flak", "battle/hit/gnats", "battle/hit/shell", "battle/hit/tea-tray", "battle/laser",
        "battle/power-", "battle/reload", "crew/android/", "crew/blaster", "crew/extinguisher", "crew/human-he/",
        "crew/human-she/", "crew/korr/", "crew/pest/", "crew/punch", "crew/velari/", "interface/beep", "interface/click",
        "interface/letter", "interface/open", "interface/progress", "interface/room", "interface/select",
        "ship/door", "ship/drill", "ship/engine", "ship/jump-flight", "ship/laboratory", "ship/mixer", "ship/repair", "ship/weld",
    ];

    /// <summary>Two channels for music. All else has one, because the game itself places it.</summary>
    public static float[][] Level(string name, Track track)
    {
        track.Level();
        bool isMusic = name.StartsWith("music/", StringComparison.Ordinal);
        float[] left = Halve(track.Left), right = Halve(track.Right);
        float[][] channels = isMusic ? [left, right] : [[.. left.Zip(right, static (l, r) => (l + r) / 2)]];
        double wanted = isMusic ? Music : IsAmong(rare) ? Rare : IsAmong(constant) ? Constant : Usual;
        double heard = isMusic ? Hearing.Whole(Rate, channels) : Hearing.LoudestMoment(Rate, channels);
        double gain = Math.Min(Math.Pow(10, (wanted - heard) / 20), HighestPeak / channels.Max(static channel => channel.Max(Math.Abs)));
        return [.. channels.Select(channel => channel.Select(sample => (float)(sample * gain)).ToArray())];

        bool IsAmong(string[] names) =>
            names.Any(entry => entry == name || entry[^1] is '-' or '/' && name.StartsWith(entry, StringComparison.Ordinal));
    }

    private static float[] Halve(float[] samples) =>
        [.. Enumerable.Range(0, samples.Length / 2).Select(i => (samples[2 * i] + samples[2 * i + 1]) / 2)];
}
