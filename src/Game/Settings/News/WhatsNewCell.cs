namespace Orvane.Game.Settings.News;

/// <summary>One piece of news.</summary>
public sealed partial class WhatsNewCell : Component
{
    private Text contentTitleText = null!, contentDescriptionText = null!;
    private Image contentImage = null!;
    private SceneObject viewDetailButton = null!;

    public OvInfoItem infoItem = new();

    /// <summary>Whoever writes the news marks colors in brackets and ends them with a word.</summary>
    public static string FormatDescriptionString(string text) =>
        text.Replace("endcolor", "/color", StringComparison.Ordinal).Replace('[', '<').Replace(']', '>');

    public void OnViewDetailClick() => WebPages.Open(infoItem.Link);

    protected override void Start()
    {
        contentTitleText.Value = infoItem.Title;
        contentDescriptionText.Value = FormatDescriptionString(infoItem.Description);
        contentImage.SetPicture(infoItem.Sprite);
        viewDetailButton.Active = !string.IsNullOrWhiteSpace(infoItem.Link);
    }
}
