/*
 * Lets a key be translated in place, through the run's current LocalisationController.
 */
namespace Orvane.Game.Engine.Layer.Services;

public static class LocalizationStringExtension
{
    public static string Translate(this string key) => LocalisationController.Instance.GetLocalizedText(key);
}
