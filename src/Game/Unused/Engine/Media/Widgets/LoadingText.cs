namespace Orvane.Game.Engine.Media.Widgets;

public sealed partial class LoadingText
{
    /// <summary>Adds the endings to the text one after the other, then begins anew.</summary>
    public void SetPrimaryTextAndAnimateText(string text, string[]? postLoadingTexts = null)
    {
        preLoadingText = text;
        postLoadingText = postLoadingTexts ?? postLoadingText;
        loadingText.Value = text;
        if (IsRunning) Begin();
    }
}
