using static Orvane.Art.Sounds.Phrases;
using static Orvane.Art.Sounds.Timbre;

namespace Orvane.Art.Sounds;

/// <summary>What arrives, told with closed eyes. Those that come often are quiet.</summary>
internal static class HitSounds
{
    public static readonly (string Name, Func<Track> Make)[] All =
    [
        ("battle/hit/nutcracker", () => new Track(1)
            .Hiss(0, 0.05, _ => 6500, Pluck(0.0005, 0.008, 2))
            .Hiss(0.07, 0.05, _ => 5000, Pluck(0.0005, 0.01, 2), seed: 2)
            .Tone(0.1, 0.5, Sine, Slide(210, 48, 0.04), Pluck(0.001, 0.14, 1.3))
            .Tone(0.1, 0.7, Bent(2.76, 2), _ => 940, Pluck(0.001, 0.1, 0.5)).Room(0.3)),
        ("battle/hit/confetti", () =>
        {
            Track party = new Track(1.5).Tone(0, 0.12, Sine, Slide(700, 120, 0.02), Pluck(0.001, 0.04, 1.4))
                .Hiss(0, 0.3, Slide(6000, 1500, 0.05), Pluck(0.001, 0.06, 1.2))
                .Tone(0.1, 0.5, Reed, t => 392 + 130 * Math.Min(1, t * 6) + 9 * Math.Sin(t * 170), Swell(0.5, 0.5));
            for (int i = 0; i < 14; i++)
                party.Hiss(0.25 + i * 0.06, 0.03, _ => 6000, Pluck(0.001, 0.008, 0.6), i % 2 * 1.4 - 0.7, seed: i + 3);
            return party.Room(0.3);
        }),
        ("battle/hit/pinball", () => new Track(0.9)
            .Tone(0, 0.5, Bent(3.01, 1.2), _ => Note(15), Pluck(0.0005, 0.09))
            .Tone(0.09, 0.5, Bent(3.01, 1.2), _ => Note(20), Pluck(0.0005, 0.11))
            .Hiss(0, 0.06, _ => 1800, Pluck(0.0005, 0.02, 1.5))
            .Tone(0, 0.15, Sine, Slide(160, 60, 0.03), Pluck(0.001, 0.05)).Room(0.25)),
        ("battle/hit/hush", () => new Track(1.6)
            .Hiss(0, 0.5, t => 300 + t * t * 16000, t => Math.Pow(t / 0.5, 2) * 1.2)
            .Tone(0, 0.5, Sine, t => 90 + t * 260, t => t * t * 4)
            .Tone(0.52, 0.9, Sine, Slide(70, 34, 0.1), Pluck(0.004, 0.25, 1.1))),
        ("battle/hit/hot-soup", () => new Track(1.8)
            .Hiss(0, 0.35, Slide(2600, 500, 0.08), Pluck(0.004, 0.1, 1.6))
            .Tone(0, 0.3, Sine, t => 130 + t * 500, Pluck(0.004, 0.07, 0.9))
            .Hiss(0.2, 1.5, t => 6500 - t * 1500,
                t => 0.55 * Math.Min(1, t * 12) * Math.Exp(-t * 2.4) * (0.7 + 0.3 * Math.Sin(t * 97)), seed: 4)),
        ("battle/hit/doorbell", () => new Track(1.2)
            .Tone(0, 0.2, Hollow, Slide(240, 150, 0.02), Pluck(0.001, 0.035, 1.1))
            .Tone(0.16, 0.2, Hollow, Slide(240, 150, 0.02), Pluck(0.001, 0.035, 1.1))
            .Hiss(0.4, 0.5, Slide(3500, 200, 0.04), Pluck(0.001, 0.09, 2))
            .Tone(0.4, 0.5, Sine, Slide(150, 44, 0.04), Pluck(0.001, 0.15, 1.4)).Room(0.5)),
        ("battle/hit/shell", () => Explosion(0.8, 0.1, 2400)),
        ("battle/hit/anvil", () => new Track(1.7)
            .Tone(0, 1.5, Bent(1.41, 2.4), _ => 415, Pluck(0.0005, 0.3))
            .Tone(0, 1.2, Bent(2.76, 1), _ => 1190, Pluck(0.0005, 0.16, 0.5))
            .Tone(0, 0.4, Sine, Slide(150, 40, 0.04), Pluck(0.001, 0.12, 1.5))
            .Hiss(0, 0.05, _ => 6000, Pluck(0.0005, 0.01, 1.2)).Room(0.3)),
        ("battle/hit/paper-plane", () =>
        {
            Track page = Explosion(1.2, 0.14, 3000);
            for (int i = 0; i < 9; i++)
                page.Hiss(0.02 + i * i * 0.008, 0.05, _ => 5500 - i * 250, Pluck(0.002, 0.014, 0.9), i % 2 * 0.8 - 0.4, seed: i + 2);
            return page;
        }),
        ("battle/hit/gnats", () => new Track(0.3)
            .Tone(0, 0.2, Reed, t => 780 + 120 * Math.Sin(t * 210), Swell(0.2, 0.7))
            .Hiss(0.14, 0.05, _ => 5000, Pluck(0.001, 0.01))),
        ("battle/hit/tea-tray", () => new Track(0.7)
            .Tone(0, 0.6, Bent(4.2, 0.7), _ => 2090, Pluck(0.0005, 0.07))
            .Tone(0.07, 0.5, Bent(4.2, 0.7), _ => 2480, Pluck(0.0005, 0.05, 0.6))),
        ("battle/hit/noon", () =>
        {
            Track noon = Explosion(3, 0.5, 2600);
            foreach (int note in new[] { -9, -2, 3, 7, 10, 15 })
                noon.Tone(0, 2.8, Reed, _ => Note(note), t => 0.5 * Math.Min(1, t * 8) * Math.Exp(-t * 1.3), note % 3 * 0.3);
            return noon.Room(0.7);
        }),
    ];
}
