using System.Collections.Frozen;
using System.Globalization;
using System.Text;

namespace Orvane.Runtime;

/// <summary>Arabic as it is drawn: each letter in the form that joins its neighbors.</summary>
public static class ArabicText
{
    private const char First = '\u0621', FirstForm = '\uFE80', Lam = '\u0644';

    /// <summary>
    /// How many forms each letter from the first one on has in the block of forms, which holds them in this order: alone, at the
    /// end, at the beginning, in the middle. Those with two don't join what follows. The zeros aren't letters.
    /// </summary>
    private const string Forms = "122224242444442222444444440000004444444224";

    /// <summary>Persian and Urdu have more, whose forms lie elsewhere: each letter, its first form and how many there are.</summary>
    private const string MoreForms = "پ\uFB564ٹ\uFB664چ\uFB7A4ڈ\uFB882ژ\uFB8A2ڑ\uFB8C2ک\uFB8E4گ\uFB924ں\uFB9E2ہ\uFBA64ھ\uFBAA4ے\uFBAE2ی\uFBFC4";

    /// <summary>Lam and one of these melt into one sign.</summary>
    private const string Alefs = "\u0622\u0623\u0625\u0627";

    /// <summary>Makes a word longer: it joins both sides, and has one form.</summary>
    private const char Dash = '\u0640';

    private static readonly FrozenDictionary<char, (char First, int Count)> known = FindForms().ToFrozenDictionary();

    public static string Shape(string text) => text.Any(known.ContainsKey) ? Join(text) : text;

    private static string Join(string text)
    {
        StringBuilder joined = new();
        bool joinsLast = false;
        for (int i = 0, next; i < text.Length; i = next)
        {
            next = i + 1;
            // Vowels are signs above and below a letter, which don't part it from the next one.
            while (next < text.Length && char.GetUnicodeCategory(text[next]) == UnicodeCategory.NonSpacingMark) next++;
            string vowels = text[(i + 1)..next];
            (char first, int forms) = known.GetValueOrDefault(text[i], (text[i], 0));
            bool joinsNext = forms == 4 && next < text.Length && known.GetValueOrDefault(text[next]).Count > 1;
            if (text[i] == Lam && joinsNext && Alefs.IndexOf(text[next]) is >= 0 and var alef)
            {
                first = (char)('\uFEF5' + 2 * alef);
                joinsNext = false;
                next++;
            }
            if (text[i] != Dash) first += (char)((joinsLast && forms > 1 ? 1 : 0) + (joinsNext ? 2 : 0));
            joined.Append(first).Append(vowels);
            joinsLast = joinsNext;
        }
        return joined.ToString();
    }

    private static Dictionary<char, (char First, int Count)> FindForms()
    {
        Dictionary<char, (char First, int Count)> found = new() { [Dash] = (Dash, 4) };
        char form = FirstForm;
        for (int i = 0; i < Forms.Length; i++)
        {
            int count = Forms[i] - '0';
            if (count > 0) found[(char)(First + i)] = (form, count);
            form += (char)count;
        }
        for (int i = 0; i < MoreForms.Length; i += 3) found[MoreForms[i]] = (MoreForms[i + 1], MoreForms[i + 2] - '0');
        return found;
    }
}
