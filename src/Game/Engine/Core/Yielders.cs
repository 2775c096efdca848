using System.Collections;

namespace Orvane.Game.Engine.Core;

/// <summary>Hands out the waits of timed routines, one object a duration, so that countdowns allocate nothing.</summary>
public static class Yielders
{
    private const float LongestLoading = 0.5f;

    private const int FLOAT_SIZE = 1000;
    private const float Hundredth = 0.01f;

    private static readonly PerRun<Dictionary<float, Wait>> _timeIntervalfFloat = new(() => []);
    private static readonly PerRun<Dictionary<int, Wait>> _timeIntervalInt = new(() => []);
    private static readonly PerRun<List<float>> floatTime = new(() => new(FLOAT_SIZE));

    public static Wait EndOfFrame => Wait.Drawn;

    public static Wait Get(float seconds) => Get(_timeIntervalfFloat.Value, seconds, seconds);

    public static Wait Get(int seconds) => Get(_timeIntervalInt.Value, seconds, seconds);

    /// <summary>Until what has just appeared behind a cover has all its pictures. A slow disk holds nobody up for longer.</summary>
    public static IEnumerator Pictures(Stage stage, float longest = LongestLoading)
    {
        double end = stage.Clock.RealNow + longest;
        // It is drawn for the first time in the next frame.
        yield return null;
        do yield return null;
        while (stage.LacksPictures && stage.Clock.RealNow < end);
    }

    /// <summary>A wait of a random number of hundredths of a second, from min + 1 to max.</summary>
    public static Wait GetRandomFloat(int min, int max)
    {
        Init();
        int index = min < max ? Random.Shared.Next(min, max) : min;
        return Get(floatTime.Value[Math.Min(index, FLOAT_SIZE - 1)]);
    }

    /// <summary>Fills the table of hundredths.</summary>
    public static void Init()
    {
        float time = Hundredth;
        while (floatTime.Value.Count < FLOAT_SIZE)
        {
            floatTime.Value.Add(time);
            Get(time);
            time += Hundredth;
        }
    }

    private static Wait Get<T>(Dictionary<T, Wait> known, T key, float seconds) where T : notnull =>
        known.TryGetValue(key, out Wait? wait) ? wait : known[key] = Wait.Seconds(seconds);
}
