using System.Text.RegularExpressions;
using Orvane.Model.Rules;

namespace Orvane.Data.Rules;

/// <summary>
/// Whether an item gives as much as its words say, such as "Takes 4 hours off your research" or "Holds one of seven things", and a room,
/// such as "Digs up to 400 minerals" or "Shoots every 5 seconds".
/// </summary>
public static partial class PromiseRules
{
    private static readonly string[] numbers = ["zero", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

    public static void Check(GameData data, Report report)
    {
        foreach (Row item in data.Rows("ItemDesigns"))
        {
            if (Promise().Match(item["ItemDesignDescription"]) is not { Success: true } words) continue;
            double promised = Amount(words);
            int contents = item["Content"].Split('|', StringSplitOptions.RemoveEmptyEntries).Length;
            if (promised != item.Decimal("EnhancementValue") && promised != item.Number("ModuleArgument") && promised != contents)
                report.Error(item, $"\"{words.Value}\" isn't what it gives");
        }
        CheckRooms(data, report);
    }

    private static double Amount(Match words) => words.Groups["unit"].Value switch
    {
        "minute" => 60,
        "hour" => 60 * 60,
        "day" => 24 * 60 * 60,
        _ => 1,
    } * (words.Groups["name"] is { Success: true, Value: var name } ? Array.IndexOf(numbers, name)
        : words.Groups["digits"] is { Success: true, Value: var digits } ? int.Parse(digits.Replace(",", "")) : 1);

    private static void CheckRooms(GameData data, Report report)
    {
        foreach (Row room in data.Rows("RoomDesigns"))
            foreach (Match words in RoomPromise().Matches(room["RoomDescription"]))
            {
                double promised = double.Parse(words.Groups["digits"].Value.Replace(",", ""));
                double[] given = words.Groups["wait"].Success ? [room.Number("ReloadTime") / (double)BattleMath.FramesPerSecond]
                    : words.Groups["rate"].Success ? [Math.Round(room.Decimal("ManufactureRate") * 60 * 60)]
                    : [room.Number("Capacity"), room.Number("ManufactureCapacity")];
                if (!given.Contains(promised)) report.Error(room, $"\"{words.Value}\" isn't what it does");
            }
    }

    private const string Several = "two|three|four|five|six|seven|eight|nine|ten";

    [GeneratedRegex(@"(?<digits>\d[\d,]*)(%| (gas|minerals|XP|HP)\b)|((?<digits>\d+)|a whole) (?<unit>minute|hour|day)s?\b|"
        + $"one of (?<name>{Several})")]
    private static partial Regex Promise();

    [GeneratedRegex(@"(?<wait>every) (?<digits>\d+) seconds|(?<digits>\d[\d,]*) (minerals|gas)\b(?<rate> an hour)?")]
    private static partial Regex RoomPromise();
}
