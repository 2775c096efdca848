namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>A message over everything else, with an address to look at if need be.</summary>
public sealed class AlertPanel : Component
{
    public SceneObject urlButton = null!;
    public Text urlText = null!;

    /// <summary>What the link opens.</summary>
    public string? urlLink { get; private set; }

    private AlertDialog Dialog => Object.Get<AlertDialog>()!;

    public void ShowAlertPanel(AlertContent content)
    {
        Dialog.ShowAlertPanel(content);
        urlButton.Active = content.UrlString != null;
        urlText.Value = content.UrlString ?? "";
        urlLink = content.UrlLink;
    }

    /// <summary>Opens the link. The message stays where it is.</summary>
    public void URLButtonClicked()
    {
        if (string.IsNullOrEmpty(urlLink)) return;
        SoundManager.Click();
        WebPages.Open(urlLink);
    }
}
