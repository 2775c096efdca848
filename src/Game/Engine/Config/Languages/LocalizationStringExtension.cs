namespace Orvane.Game.Engine.Config.Languages;

public static class LocalizationStringExtension
{
    /// <summary>The text in the player's language; every text that players read goes this way.</summary>
    public static string Translate(this string key) => LocalizationManager.Instance.GetLocalizedText(key);
}
