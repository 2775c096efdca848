namespace Orvane.Game.Startup.Files;

/// <summary>Shows how far the download of packages is, in the same panel as that of single files.</summary>
public sealed class AADownloadPanelController : Component
{
    /// <summary>No share, which runs from 0 to 1, but the sign that all is done.</summary>
    public const double Finished = 100;

    public Text loadingText => Panel.loadingText;

    private AssetDownloadPanelController Panel => Object.Get<AssetDownloadPanelController>()!;

    public void SetProgress(double progress)
    {
        loadingText.Value = (progress * 100).Percent("0.#");
        if (progress == Finished) CloseHandle();
    }

    public void CloseHandle()
    {
        Object.Active = false;
        Object.Destroy();
    }

    public void ToggleStaticLoadingIndicator(bool shouldShow, string? text = null) => Panel.ToggleStaticLoadingIndicator(shouldShow, text);
}
