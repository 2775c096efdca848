namespace Orvane.Art.Sounds;

/// <summary>How loud people find a recording, in LUFS: deep tones count less than high ones. Of two channels both are heard.</summary>
public static class Hearing
{
    private const int BlocksASecond = 10, BlocksAMoment = 4;

    /// <summary>What is ten times as weak as the rest, such as a pause, doesn't count for the whole.</summary>
    private const double Faint = 0.1;

    public static double Whole(int rate, float[][] channels)
    {
        double[] moments = Moments(rate, channels);
        double mean = moments.Average();
        return Lufs(moments.Where(power => power >= mean * Faint).Average());
    }

    public static double LoudestMoment(int rate, float[][] channels) => Lufs(Moments(rate, channels).Max());

    private static double Lufs(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    /// <summary>The power of each 0.4 seconds, ten times a second: so long the ear adds up what it hears.</summary>
    private static double[] Moments(int rate, float[][] channels)
    {
        double[] blocks = [.. Blocks(rate, channels), .. new double[BlocksAMoment - 1]];
        return [.. Enumerable.Range(0, blocks.Length - BlocksAMoment + 1).Select(at => blocks[at..(at + BlocksAMoment)].Average())];
    }

    /// <summary>The mean power of each tenth of a second, of all channels together.</summary>
    private static double[] Blocks(int rate, float[][] channels)
    {
        int size = rate / BlocksASecond;
        double[] power = new double[(channels[0].Length + size - 1) / size];
        foreach (float[] channel in channels)
        {
            // A head in the way of high tones, and an ear that is deaf to the lowest.
            Filter head = Filter.Shelf(rate, 1681.97, 0.7072, 4), ear = Filter.HighPass(rate, 38.135, 0.5003);
            for (int i = 0; i < channel.Length; i++)
            {
                double heard = ear.Next(head.Next(channel[i]));
                power[i / size] += heard * heard / size * (channels.Length == 1 ? 2 : 1);
            }
        }
        return power;
    }

    /// <summary>A filter with a memory of two samples.</summary>
    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double first, second;

        public static Filter Shelf(int rate, double corner, double quality, double decibels)
        {
            double k = Math.Tan(Math.PI * corner / rate), high = Math.Pow(10, decibels / 20), band = Math.Sqrt(high);
            double a0 = 1 + k / quality + k * k;
            return new((high + band * k / quality + k * k) / a0, 2 * (k * k - high) / a0, (high - band * k / quality + k * k) / a0,
                2 * (k * k - 1) / a0, (1 - k / quality + k * k) / a0);
        }

        public static Filter HighPass(int rate, double corner, double quality)
        {
            double k = Math.Tan(Math.PI * corner / rate), a0 = 1 + k / quality + k * k;
            return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / quality + k * k) / a0);
        }

        public double Next(double sample)
        {
            double result = b0 * sample + first;
            first = b1 * sample - a1 * result + second;
            second = b2 * sample - a2 * result;
            return result;
        }
    }
}
