using System.Globalization;

namespace Orvane.Desktop.Tools;

/// <summary>What a tool is asked for when all of it is numbers: "--seed 1 --level 5".</summary>
internal static class NumberOptions
{
    /// <param name="numbers">All options that there are, with what counts when nobody says otherwise.</param>
    public static Dictionary<string, int> Read(string[] wish, string usage, Dictionary<string, int> numbers)
    {
        for (int i = 0; i < wish.Length; i += 2)
        {
            if (!numbers.ContainsKey(wish[i]) || !int.TryParse(wish.ElementAtOrDefault(i + 1), CultureInfo.InvariantCulture, out int value))
                throw new LaunchException(usage);
            numbers[wish[i]] = value;
        }
        return numbers;
    }
}
