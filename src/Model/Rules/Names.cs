using System.Globalization;
using System.Text;
using Orvane.Model.Records.Account;

namespace Orvane.Model.Rules;

/// <summary>What captains, ships, fleets and their crew can be called.</summary>
public static class Names
{
    /// <summary>Some have letters that look the same, so that a name could be written twice.</summary>
    private enum Alphabet { Other, Latin, Greek, Cyrillic }

    /// <summary>The letters from À to ſ without their accents.</summary>
    private const string Bare = "AAAAAAACEEEEIIIIDNOOOOO×OUUUUYTSAAAAAAACEEEEIIIIDNOOOOO÷OUUUUYTY"
        + "AAAAAACCCCCCCCDDDDEEEEEEEEEEGGGGGGGGHHHHIIIIIIIIIIIIJJKKKLLLLLLL"
        + "LLLNNNNNNNNNOOOOOOOORRRRRRSSSSSSSSTTTTTTUUUUUUUUUUUUWWYYYZZZZZZS";

    /// <summary>Nobody sees the first of these letters. The others are drawn as g, x, v, Å and f, some in small texts only.</summary>
    private const string Disguises = "\uffa0\u0261\u2d5d\uaba9\u212b\u1e9d";

    /// <summary>
    /// By this, names stand in lists as people look for them. Battles read crews in the same order, so it may not depend on the computer.
    /// </summary>
    public static string SortKey(string? name) => string.Create(name?.Length ?? 0, name, static (key, name) =>
    {
        for (int i = 0; i < key.Length; i++)
            key[i] = name![i] is >= 'À' and <= 'ſ' and var letter ? Bare[letter - 'À'] : char.ToUpperInvariant(name[i]);
    });

    /// <summary>
    /// The name with one blank between its words, none around them, and straight apostrophes. Some keyboards type others, and a wide blank.
    /// </summary>
    public static string Tidy(string name) => string.Join(' ',
        string.Join('\'', name.Split('’', '‘', '´', '`')).Split(default(char[]), StringSplitOptions.RemoveEmptyEntries));

    /// <summary>Why no captain, ship or fleet can be called that, in words for the player; null when one can.</summary>
    public static string? Refuse(string name) => RefuseToDraw(name)
        ?? (name.Select(AlphabetOf).Distinct().Count(static alphabet => alphabet != Alphabet.Other) > 1
            ? Lookups.Current.Translate("A name has letters of one alphabet. Those of two can look alike.") : null);

    /// <summary>Null when the name can be read and drawn.</summary>
    private static string? RefuseToDraw(string name)
    {
        Lookups game = Lookups.Current;
        string tidy = Tidy(name);
        return tidy.Length == 0 ? game.Translate("Please type a name.")
            : tidy.Length > (int)TextLimit.Name
                ? game.Translate("A name has up to {0} letters. Please choose a shorter one.", (int)TextLimit.Name)
            : !tidy.EnumerateRunes().All(IsAllowed)
                ? game.Translate("A name has letters, digits, blanks, hyphens, apostrophes and periods. Please leave out the others.")
            : null;
    }

    /// <summary>How long a captain's later names are in the regional edition: few Chinese letters are enough.</summary>
    public static TextLimit LongestLater(string language) =>
        language.StartsWith("zh", StringComparison.Ordinal) ? TextLimit.RegionalName : TextLimit.Name;

    /// <summary>What stands on the name tag of somebody of the crew when their captain has typed that.</summary>
    public static string OnTag(string text, OvUser captain) => ColorCodes.Allow(Tidy(text), captain);

    /// <summary>Why a name tag can't say that; null when it can. Nobody is taken for another there, so "Unit Ω" is a name.</summary>
    public static string? RefuseTag(string text) => text.Length > (int)TextLimit.NameTag
        ? Lookups.Current.Translate("This is more than fits on a name tag. Please choose a shorter one.")
        : RefuseToDraw(ColorCodes.Remove(text));

    private static Alphabet AlphabetOf(char letter) => letter switch
    {
        >= 'A' and <= 'Z' or >= 'a' and <= 'z' or >= 'À' and <= 'ɏ' => Alphabet.Latin,
        >= 'Ͱ' and <= 'Ͽ' => Alphabet.Greek,
        >= 'Ѐ' and <= 'ԯ' => Alphabet.Cyrillic,
        _ => Alphabet.Other,
    };

    /// <summary>Arabic letters that are joined already come from copied texts, and turn sentences with the name round.</summary>
    private static bool IsAllowed(Rune letter) => !Disguises.Contains(letter.ToString())
        && letter.Value is not (>= 0xFB50 and <= 0xFDFF or >= 0xFE70 and <= 0xFEFC)
        && (Rune.IsLetterOrDigit(letter)
            || Rune.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark
            || " -'.".Contains(letter.ToString()));
}
