using System.Globalization;
using System.Text.RegularExpressions;
using Orvane.Game;
using Orvane.Game.Home.Scene;
using Orvane.Game.Places;
using Orvane.Headless;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>Whoever pays has read the price: what a click takes out of the purse stood on the screen shortly before.</summary>
internal sealed partial class PriceReader(Bench game)
{
    private const int Remembered = 5;

    /// <summary>
    /// Something gets lost by itself, long prices are written short, and what a room has made comes in when work on it begins.
    /// </summary>
    private const double SmallChange = 20, Slack = 0.02, LargestIncome = 1;

    private readonly Queue<double[]> read = new();
    private double[] purse = [];
    private bool wasPaying;
    private (int User, Purse Purse) payer;

    /// <summary>Before a click: the numbers that can be read, and what the player has.</summary>
    /// <param name="isPaying">What was bought some clicks ago may still be paid.</param>
    public void Look(bool isPaying)
    {
        purse = Purse();
        payer = Payer;
        read.Enqueue([.. game.Stage.FindAll<Text>().Where(static text => text.Object.IsShown)
            .SelectMany(static text => Numbers().Matches(text.Value)).Select(static number => ValueOf(number))]);
        // Its answer may just have come, and isn't booked yet.
        while (!isPaying && !wasPaying && read.Count > Remembered) read.Dequeue();
        wasPaying = isPaying;
    }

    /// <summary>After it: what has been paid though no price said so.</summary>
    public IEnumerable<string> FindHidden() => payer != Payer ? [] : purse.Zip(Purse(), ["minerals", "gas", "ridudiv"])
        .Select(static held => (Paid: held.First - held.Second, Name: held.Third))
        .Where(price => price.Paid > SmallChange
            && !read.Any(numbers => numbers.Any(number =>
                number > price.Paid * (1 - Slack) - SmallChange && number < price.Paid * (1 + LargestIncome) + SmallChange)))
        .Select(static price => $"{price.Paid} {price.Name} are paid, though no price said so");

    /// <summary>Whoever leaves the helm has their own purse again, and a little later their own account.</summary>
    private (int, Purse) Payer => game.Ask(static () => (My.User.Id, My.Purse));

    /// <summary>In a fight one loses more than that.</summary>
    private double[] Purse() => !game.IsHome ? [] : game.Ask(static () =>
        new double[] { My.Ship.TotalMinerals, My.Ship.TotalGas, My.Purse.Ridudiv });

    /// <summary>Long numbers are written short, and each language has its own commas and points.</summary>
    internal static double ValueOf(Match number)
    {
        string digits = number.Groups["digits"].Value;
        double factor = number.Groups["short"].Value switch { "K" => 1e3, "M" => 1e6, _ => 1 };
        return factor * double.Parse(factor > 1 ? digits.Replace(',', '.') : digits.Replace(",", "").Replace(".", ""),
            CultureInfo.InvariantCulture);
    }

    [GeneratedRegex(@"(?<digits>\d(?:[\d.,]*\d)?) ?(?<short>[KM]\b)?")]
    private static partial Regex Numbers();
}
