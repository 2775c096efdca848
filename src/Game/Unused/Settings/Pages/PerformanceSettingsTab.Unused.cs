namespace Orvane.Game.Settings.Pages;

public sealed partial class PerformanceSettingsTab
{
    /// <summary>The setting is stored, but nothing reads it any more; the window goes back to what is stored.</summary>
    public void ToggleGraphicsOptimizer()
    {
        Store("GraphicsOptimizerEnabled", !Settings.GraphicsOptimizerEnabled);
        Settings.SetResolution();
    }
}
