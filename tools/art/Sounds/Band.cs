using static Orvane.Art.Sounds.Timbre;

namespace Orvane.Art.Sounds;

/// <summary>Plays a <see cref="Tune"/> from its score, as a loop without a seam.</summary>
internal sealed class Band
{
    private const int BarsOfPart = 8;

    private readonly Tune tune;
    private readonly double bar;
    private readonly Track track;

    private Band(Tune tune)
    {
        this.tune = tune;
        bar = tune.Beat * tune.Beats;
        track = new(bar * BarsOfPart * tune.Form.Length, loops: true);
    }

    public static readonly (string Name, Func<Track> Make)[] All =
        [.. Tunes.All.Select<Tune, (string, Func<Track>)>(static tune => ("music/" + tune.Name, () => new Band(tune).Play()))];

    private Track Play()
    {
        for (int at = 0; at < tune.Form.Length * BarsOfPart; at++)
            LayPad(at * bar, PartOf(at / BarsOfPart).Chords[at % BarsOfPart] - '1');
        track.LowPass(1600); // chords stay behind all that follows
        for (int i = 0; i < tune.Form.Length; i++)
        {
            double start = i * BarsOfPart * bar;
            bool isSoft = char.IsLower(tune.Form[i]);
            Part part = PartOf(i);
            for (int at = 0; at < BarsOfPart; at++)
                Accompany(start + at * bar, part.Chords[at] - '1', isSoft, isLast: at == BarsOfPart - 1);
            // Who leads stands on the left, and who answers on the right.
            bool answers = part == tune.B || isSoft && part == tune.C;
            Sing(start, part.Melody, answers ? tune.Answer : tune.Lead, answers ? 0.35 : -0.25, isSoft ? 0.75 : 1);
        }
        return track.LowPass(5200).Echo(tune.Beat * 0.75, 0.3).Room(0.55, 0.84);
    }

    private Part PartOf(int place) => char.ToUpperInvariant(tune.Form[place]) switch { 'A' => tune.A, 'B' => tune.B, _ => tune.C };

    private void Sing(double start, string melody, Voice voice, double pan, double share)
    {
        string[] bars = melody.Split(' ');
        double step = bar / bars[0].Length;
        string notes = string.Concat(bars);
        for (int at = 0; at < notes.Length; at++)
        {
            if (!char.IsDigit(notes[at])) continue;
            int end = at + 1;
            while (end < notes.Length && notes[end] == '.') end++;
            double accent = at % bars[0].Length == 0 ? 1.1 : 1;
            Play(voice, start + at * step, (end - at) * step, Pitch(notes[at] - '1') + 12, share * accent, pan);
        }
    }

    private void Accompany(double start, int chord, bool isSoft, bool isLast)
    {
        int root = Pitch(chord);
        Each(tune.Harp, start, (at, sign) => Strum(at, Pitch((chord > 3 ? chord - 7 : chord) + 2 * (sign - '0')) + 12));
        Each(isSoft ? tune.Bass[..1] : tune.Bass, start, (at, sign) =>
        {
            double pitch = Note(Fold(sign == 'o' ? root + 7 : root, -36));
            track.Tone(at, tune.Beat * 1.5, Keys, _ => pitch, Pluck(0.008, tune.Beat * (isSoft ? 0.8 : 0.4), 0.26));
        });
        if (isSoft) return;
        Each(tune.Kick, start, (at, _) => track.Tone(at, 0.3, Sine, Slide(120, 44, 0.03), Pluck(0.002, 0.09, 0.5)));
        Each(tune.Hat, start, (at, _) => track.Hiss(at, 0.06, static _ => 6200, Pluck(0.001, 0.014, 0.24), 0.4, seed: (int)(at * 100)));
        // The drummer leads over into the next part.
        string snare = isLast && tune.Snare.Length > 0 ? tune.Snare[..^4] + "xxxx" : tune.Snare;
        Each(snare, start, (at, _) => track.Hiss(at, 0.2, static _ => 3200, Pluck(0.001, 0.05, 0.45), -0.15, seed: (int)(at * 100)));

        static double Keys(double phase) => Sine(phase + 0.06 * Sine(phase * 2));
    }

    /// <summary>
    /// Every note is played by two voices slightly out of tune, one at each side. A chord swells before its bar begins and is loudest
    /// in the middle of it, so the melody never meets the chord before.
    /// </summary>
    private void LayPad(double start, int chord)
    {
        double length = bar * 1.4;
        double total = track.Left.Length / (double)Track.Rate;
        for (int i = 0; i < tune.Color; i++)
        {
            double pitch = Note(Fold(Pitch(chord + 2 * i), -14));
            foreach (int side in new[] { -1, 1 })
                track.Tone((start - bar * 0.2 + total) % total, length, Reed,
                    t => pitch * (1 + side * 0.003 + 0.002 * Sine(t * 0.7 + i * 0.3)), t => tune.Pad * Sine(t / length / 2), side * 0.6);
        }
    }

    private void Strum(double start, double note)
    {
        double pitch = Note(note);
        track.Tone(start, 0.7, Sine, _ => pitch, Pluck(0.004, 0.22, 0.09), pan: Math.Sin(start * 9) * 0.7);
    }

    private void Play(Voice voice, double start, double length, int note, double share, double pan)
    {
        double pitch = Note(note), loudness = voice.Loudness * share, end = length + voice.Release;
        track.Tone(start, end, voice.Timbre, t => pitch * (1 + 0.003 * Math.Min(1, t) * Sine(t * 5.2)),
            t => loudness * Math.Min(1, t / voice.Attack) * Math.Exp(-t / voice.Fade) * Math.Min(1, (end - t) / voice.Release), pan);
    }

    private void Each(string rhythm, double start, Action<double, char> play)
    {
        for (int at = 0; at < rhythm.Length; at++)
            if (rhythm[at] != '.') play(start + at * bar / rhythm.Length, rhythm[at]);
    }

    /// <summary>A step of the scale, which goes on above and below, in half steps from A4.</summary>
    private int Pitch(int step)
    {
        int octave = (int)Math.Floor(step / 7.0);
        return tune.Key + tune.Scale[step - octave * 7] + octave * 12;
    }

    /// <summary>The same note within the octave above the lowest: chords move by the shortest way.</summary>
    private static int Fold(int note, int lowest) => lowest + ((note - lowest) % 12 + 12) % 12;
}
