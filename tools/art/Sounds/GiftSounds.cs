using static Orvane.Art.Sounds.Timbre;

namespace Orvane.Art.Sounds;

/// <summary>What a gift does, after the flourish that all gifts share. Kind ones rise, unkind ones fall.</summary>
internal static class GiftSounds
{
    public static readonly (string Name, Func<Track> Make)[] All =
    [
        Gift("first-aid", track => Chime(track, 0.09, 3, 7, 10)),
        Gift("healing-rain", track => Chime(track, 0.06, 15, 10, 12, 7, 10, 3, 7, 15)),
        Gift("rush-command",
            track => track.Tone(0, 0.1, Reed, _ => Note(3), Swell(0.1, 1)).Tone(0.12, 0.1, Reed, _ => Note(3), Swell(0.1, 1))
                .Tone(0.24, 0.35, Reed, _ => Note(10), Swell(0.35, 1))),
        Gift("system-hack", track =>
        {
            foreach (var (note, i) in new[] { 20, 8, 17, 4, 13, 1, -4 }.Select((note, i) => (note, i)))
                track.Tone(i * 0.055, 0.05, Hollow, _ => Note(note), Pluck(0.001, 0.03));
        }),
        Gift("urgent-repair", track =>
        {
            foreach (double start in new[] { 0, 0.13, 0.26 })
                track.Tone(start, 0.3, Bent(2.76, 1.6), _ => 880 + start * 900, Pluck(0.0005, 0.05))
                    .Hiss(start, 0.04, _ => 4500, Pluck(0.0005, 0.01, 1.2));
        }),
        Gift("ultra-dismantle",
            track => track.Hiss(0, 0.4, t => 2600 + 1200 * Math.Sin(t * 190), Swell(0.4, 1))
                .Tone(0.4, 0.4, Sine, Slide(180, 45, 0.05), Pluck(0.001, 0.12, 1.6))),
        Gift("poison-gas",
            track => track.Hiss(0, 0.9, t => 3200 - t * 1800, Swell(0.9, 1))
                .Tone(0, 0.8, Sine, t => 190 - t * 90 + 14 * Math.Sin(t * 40), Swell(0.8, 0.7))),
        Gift("bad-air", track =>
        {
            foreach (int bubble in Enumerable.Range(0, 7))
                track.Tone(bubble * 0.1, 0.1, Sine, t => (140 + bubble * 37 % 110) * (1 + t * 6), Pluck(0.006, 0.03));
        }),
        Gift("critical-attack",
            track => track.Hiss(0, 0.14, t => 1500 + t * 30000, Swell(0.14, 1))
                .Tone(0.14, 0.7, Bent(2.76, 2.2), _ => 1660, Pluck(0.0005, 0.16))),
        Gift("arson",
            track => track.Hiss(0, 0.05, _ => 5500, Pluck(0.001, 0.01, 1.6))
                .Hiss(0.1, 0.9, t => 700 + 1600 * Math.Min(1, t * 5),
                    t => Math.Min(1, t * 9) * Math.Exp(-t * 2.6) * (0.75 + 0.25 * Math.Sin(t * 71)), seed: 3)),
        Gift("teleport",
            track => track.Tone(0, 0.6, Bent(2.005, 1.5), t => 200 + t * t * 3600, Swell(0.6, 0.8))
                .Hiss(0.5, 0.1, _ => 6000, Pluck(0.001, 0.02))),
        Gift("cryo-blast", track =>
        {
            foreach (int splinter in Enumerable.Range(0, 9))
                track.Tone(splinter * splinter * 0.009, 0.4, Bent(3.7, 0.8), _ => 2900 - splinter * 190, Pluck(0.0005, 0.05, 0.8));
        }),
        Gift("blaze-walk", track =>
        {
            foreach (int step in Enumerable.Range(0, 4))
                track.Hiss(step * 0.16, 0.15, Slide(2600 + step * 500, 500, 0.05), Pluck(0.003, 0.05, 1.4), seed: step + 1);
        }),
        Gift("phase-shift",
            track => track.Tone(0, 1, Bent(1.005, 2), t => 520 + 60 * Math.Sin(t * 19), Swell(1, 0.8))
                .Tone(0, 1, Sine, t => 786 + 60 * Math.Sin(t * 19), Swell(1, 0.5))),
        Gift("stasis-shield",
            track => track.Tone(0, 0.9, Bent(1.41, 1.6), _ => 620, Pluck(0.002, 0.28)).Tone(0, 0.9, Sine, _ => Note(-2), Swell(0.9, 0.8))),
        Gift("bloodlust",
            track => track.Tone(0, 0.8, Reed, t => 88 + 30 * Math.Sin(t * 34) + t * 50, Swell(0.8, 1))
                .Hiss(0, 0.7, _ => 700, Swell(0.7, 0.8))),
        Gift("purification",
            track => track.Tone(0, 1, Sine, _ => Note(15), Pluck(0.004, 0.35)).Tone(0.05, 1, Sine, _ => Note(22), Pluck(0.004, 0.3, 0.6))
                .Hiss(0, 0.5, t => 3000 + t * 7000, Swell(0.5, 0.3))),
        Gift("kamikaze",
            track => track.Tone(0, 0.45, Hollow, t => 420 + t * 1500, t => 0.5 + 0.5 * Math.Sign(Math.Sin(t * (60 + t * 260))))
                .Tone(0.46, 0.5, Sine, Slide(200, 34, 0.05), Pluck(0.001, 0.16, 1.6))),
        Gift("gifted", track => Chime(track, 0.1, 10, 10, 10, 15, 14)),
    ];

    private static (string, Func<Track>) Gift(string name, Action<Track> speak) => ($"crew/gift/{name}", () =>
    {
        var track = new Track(1.5);
        speak(track);
        return track.Room(0.35);
    });

    private static void Chime(Track track, double step, params int[] notes)
    {
        for (int i = 0; i < notes.Length; i++)
        {
            int note = notes[i];
            track.Tone(i * step, 0.7, Bent(2, 0.7), _ => Note(note), Pluck(0.003, 0.13, 0.8));
        }
    }
}
