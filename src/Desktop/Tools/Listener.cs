using Orvane.Game.Battle.Scene.Results;
using Orvane.Headless;
using Orvane.Model.Records.Account;

namespace Orvane.Desktop.Tools;

/// <summary>
/// Listens to a fight as the loudspeaker would play it, without one, and tells whether it distorts and whether the music is heard.
/// </summary>
internal static class Listener
{
    public const string Usage = """
        tools/listen [--level L] [FILE.wav]   hears a fight of that ship level, 10 unless you say so, and keeps it in the file
        """;

    private const float AfterResult = 15;

    /// <summary>What a listener would put up with: in percent of all moments, and in decibels above the music.</summary>
    private const double MostDistorted = 0.5, LoudestEffects = 5;

    public static int Run(string[] wish)
    {
        string? file = wish.Length % 2 == 1 ? wish[^1] : null;
        Dictionary<string, int> numbers = NumberOptions.Read(file == null ? wish : wish[..^1], Usage, new() { ["--level"] = 10 });
        if (numbers["--level"] is < 1 or > Fights.HighestLevel || file?.StartsWith('-') == true) throw new LaunchException(Usage);
        (IReadOnlyList<SoundLog.Playing> heard, double from, double to) = Fight(numbers["--level"]);

        Recording music = new(from, to), effects = new(from, to);
        foreach (SoundLog.Playing playing in heard) (playing.Loops ? music : effects).Add(playing);
        Recording all = music.With(effects);
        if (file != null) all.Save(file);

        double distorted = all.Distorted * 100, above = effects.Loudness - music.Loudness;
        foreach ((string name, int count) in heard.Where(static playing => !playing.Loops).CountBy(static playing => playing.Name)
            .OrderByDescending(static entry => entry.Value))
            Console.WriteLine($"{count,5} {name}");
        Console.WriteLine($"{to - from:0} s, highest peak {all.Peak:0.00}, {distorted:0.0} % of all moments distort");
        Console.WriteLine($"music {music.Loudness:0.0} LUFS, effects {effects.Loudness:0.0} LUFS, {above:0.0} dB above it");
        return distorted <= MostDistorted && above <= LoudestEffects ? 0 : 1;
    }

    /// <summary>From the first shot until the winner's tune has begun.</summary>
    private static (IReadOnlyList<SoundLog.Playing> Heard, double From, double To) Fight(int level)
    {
        Player player = Player.AtHome(shipLevel: level);
        // The opponents of newcomers don't last long enough.
        player.Change<OvUser>(static user => user.PVPAttackWins = 10);
        Bench game = player.PlayAboard();
        game.GoToBattle();
        game.RunUntilFight();
        double from = game.Stage.Clock.RealNow;
        game.RunUntil(() => game.Stage.Find<ResultPanel>() != null);
        game.Run(AfterResult);
        return (game.Sounds.Playings, from, game.Stage.Clock.RealNow);
    }
}
