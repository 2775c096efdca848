namespace Orvane.Game.Engine.Popups;

/// <summary>The files that a screen needs, fetched behind a panel that shows how far they are.</summary>
public static partial class AlertController
{
    /// <summary>The panel alone, before anything is fetched.</summary>
    public static void PreshowDownloadOverlay() => Pending.Note();

    /// <summary>The panel as a sign that something takes a while.</summary>
    public static void ToggleStaticLoadingIndicator(bool shouldShow, string? text = null) => Pending.Note();

    public static void HideAssetDownloadPanel() => Pending.Note();
    public static void HideAADownloadPanel() => Pending.Note();
}
