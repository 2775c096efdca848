namespace Orvane.Game.Engine.Config.Languages;

public static class LocalizationStringExtension
{
    /// <summary>The text in the player's language; every text that players read goes this way.</summary>
    public static string Translate(this string key) => LocalizationManager.Instance.GetLocalizedText(key);

    /// <summary>Fills the places for values in the translated text; "{0}" is the first.</summary>
    public static string Translate(this string key, params object?[] values)
    {
        try
        {
            return Fill(key.Translate(), values);
        }
        catch (FormatException)
        {
            GameRun.Current.Log.Warning($"The translation of '{key}' has wrong braces.");
            return Fill(key, values);
        }
    }

    private static string Fill(string text, object?[] values) => string.Format(LanguageNumbers.Format, text, values);
}
