using System.Text;

namespace Orvane.Game.Engine.Config.Languages;

/// <summary>Arabic as it is drawn: each letter in the form that joins its neighbors.</summary>
public static class ArabicText
{
    private const char First = '\u0621', Lam = '\u0644', FirstForm = '\uFE80';

    /// <summary>
    /// How many forms each letter from the first one on has in the block of forms, which holds them in this order: alone, at the
    /// end, at the beginning, in the middle. Those with two don't join what follows. The zeros aren't letters.
    /// </summary>
    private const string Forms = "122224242444442222444444440000004444444224";

    /// <summary>Lam and one of these melt into one sign.</summary>
    private const string Alefs = "\u0622\u0623\u0625\u0627";

    public static string Shape(string text) => text.Any(static letter => FormsOf(letter) > 0) ? Join(text) : text;

    private static string Join(string text)
    {
        StringBuilder joined = new();
        bool joinsLast = false;
        for (int i = 0; i < text.Length; i++)
        {
            int forms = FormsOf(text[i]);
            int alef = text[i] == Lam && i + 1 < text.Length ? Alefs.IndexOf(text[i + 1]) : -1;
            if (alef >= 0)
            {
                joined.Append((char)('\uFEF5' + 2 * alef + (joinsLast ? 1 : 0)));
                joinsLast = false;
                i++;
                continue;
            }
            bool joinsNext = forms == 4 && i + 1 < text.Length && FormsOf(text[i + 1]) > 1;
            joined.Append(forms == 0 ? text[i] : (char)(FormOf(text[i]) + (joinsLast && forms > 1 ? 1 : 0) + (joinsNext ? 2 : 0)));
            joinsLast = joinsNext;
        }
        return joined.ToString();
    }

    private static int FormsOf(char letter) => letter >= First && letter - First < Forms.Length ? Forms[letter - First] - '0' : 0;

    private static char FormOf(char letter) => (char)(FirstForm + Forms.Take(letter - First).Sum(static forms => forms - '0'));
}
