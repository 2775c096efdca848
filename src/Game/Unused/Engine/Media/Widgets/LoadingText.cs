using System.Collections;

namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>A text that grows by a dot twice a second, so that the player sees that the game still works on it.</summary>
public sealed class LoadingText : Component
{
    private const float StepSeconds = 0.5f;
    private static readonly string[] defaultPattern = ["", ".", ".", "."];

    private Text loadingText = null!;
    private string preLoadingText = "";
    private string[] postLoadingText = defaultPattern;
    private Routine? steps;

    protected override void OnEnable() => Begin();
    protected override void OnDisable() => steps?.Stop();

    private void Begin()
    {
        steps?.Stop();
        if (postLoadingText.Length > 0) steps = Run(AnimateDots());
    }

    private IEnumerator AnimateDots()
    {
        for (int shown = 1; ; shown = shown % postLoadingText.Length + 1)
        {
            loadingText.Value = preLoadingText + string.Concat(postLoadingText[..shown]);
            yield return Yielders.Get(StepSeconds);
        }
    }

    /// <summary>Adds the endings to the text one after the other, then begins anew.</summary>
    public void SetPrimaryTextAndAnimateText(string text, string[]? postLoadingTexts = null)
    {
        preLoadingText = text;
        postLoadingText = postLoadingTexts ?? postLoadingText;
        loadingText.Value = text;
        if (IsRunning) Begin();
    }
}
