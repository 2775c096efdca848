/*
 * Lists pending changes in brackets. The resolution is looked up by its buffered index in the
 * display's list and shows only the new size; other settings show the saved value and the new one.
 */
using System.Globalization;

namespace Orvane.Game.Settings.Pages;

public sealed partial class SettingsMenuPanel
{
    /// <summary>What would change, a line each.</summary>
    public string GetChangesString(SerializableSettingTab tab, IEnumerable<KeyValuePair<string, object>> differences) =>
        string.Concat(differences.Select(change => change.Key == "graphicsResolution"
            ? $"[{"Resolution".Translate()}: {Describe(Stage.Platform.Display.Resolutions[tab.GetBufferInt(change.Key)])}]\r\n"
            : string.Create(CultureInfo.InvariantCulture,
                $"[{change.Key}: {tab.Saved.GetValueOrDefault(change.Key)} -> {change.Value}]\r\n")));

    /// <summary>
    /// Gives, for example, 1920 x 1080 @ 60Hz.
    /// </summary>
    private static string Describe(Resolution size) => $"{size.Width} x {size.Height} @ {size.RefreshRate}Hz";
}
