using System.Collections;
using Orvane.Game.Startup.Files;
using Orvane.Game.Visuals.Widgets.Texts;

namespace Orvane.Game.Adventure.Story;

/// <summary>
/// Types out what people say, letter by letter, with their faces. A tap ends the typing, the next one brings the next text.
/// </summary>
public sealed class StoryTeller : Component
{
    private const float FadeSeconds = 0.5f;
    private const double Hurry = 0.4;
    private const int PortraitDownloads = 10;

    public SceneObject storyCharacterPanel = null!, storyMainTextPanel = null!, tapSign = null!;
    public Image storyCharacterImage = null!;
    public Text storyCharacterNameText = null!, storyMainText = null!;

    /// <summary>What follows waits for one more tap after the last text.</summary>
    public bool waitsAtEnd;

    /// <summary>The sign for the tap comes when a text has been written.</summary>
    public bool signsAtEnd;

    /// <summary>Two taps right after each other lead to the last text.</summary>
    public bool canHurry;

    /// <summary>Whoever goes on speaking is named again.</summary>
    public bool namesAlways;

    /// <summary>How many seconds pass until the next text comes without a tap; 0 is for ever.</summary>
    public float pause;

    /// <summary>Something is left to be told or to be read.</summary>
    public bool IsTelling => storyEndAction != null;

    private readonly Queue<StoryLine> storyTexts = [];
    private Action? storyEndAction;
    private Routine? animateMainTextRoutine;
    private bool textIsAnimating, skipAnimatingText, isDownloading;
    private long lastTap;

    /// <summary>Begins to tell. The action runs when all is told.</summary>
    /// <param name="waits">What was told before stays until the next tap.</param>
    public void Tell(IEnumerable<string> lines, Action? next, bool waits = false) =>
        Tell(lines.Select(static line => StoryLine.Parse(line, My.User.Name)), next, waits);

    public void Tell(IEnumerable<StoryLine> lines, Action? next, bool waits = false)
    {
        storyTexts.Clear();
        foreach (StoryLine line in lines) storyTexts.Enqueue(line);
        storyEndAction = next;
        if (storyTexts.Count == 0) End();
        else if (waits) animateMainTextRoutine = Run(WaitForTap());
        else DisplayAnimatedText(storyTexts.Dequeue(), forceSkip: false);
    }

    public void Tap()
    {
        if (isDownloading || storyEndAction == null) return;
        SoundManager.Click();
        // The game's own clock leaves out most of a long frame.
        TimeProvider clock = Stage.Run.Time;
        if (canHurry && storyTexts.Count > 0 && clock.GetElapsedTime(lastTap).TotalSeconds < Hurry)
        {
            StoryLine last = storyTexts.Last();
            storyTexts.Clear();
            DisplayAnimatedText(last, forceSkip: true);
            return;
        }
        if (textIsAnimating) skipAnimatingText = true;
        else GoOn();
        lastTap = clock.GetTimestamp();
    }

    private void GoOn()
    {
        if (storyTexts.Count > 0) DisplayAnimatedText(storyTexts.Dequeue(), forceSkip: false);
        else End();
    }

    private void DisplayAnimatedText(StoryLine line, bool forceSkip)
    {
        animateMainTextRoutine?.Stop();
        textIsAnimating = false;
        if (line.Picture is not { } portrait)
        {
            storyCharacterPanel.Active = false;
            CompleteDisplayAnimatedText(line, forceSkip);
            return;
        }
        isDownloading = true;
        AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(portrait), PortraitDownloads, endAction: success =>
        {
            if (!this.Exists()) return;
            isDownloading = false;
            // A line isn't lost with its picture.
            if (success) UpdateProfileSprite(portrait);
            CompleteDisplayAnimatedText(line, forceSkip);
        });
    }

    private void UpdateProfileSprite(SpriteDesign portrait)
    {
        storyCharacterPanel.Active = true;
        storyCharacterPanel.Alpha = 0;
        storyCharacterPanel.Fade(1, FadeSeconds);
        storyCharacterImage.SetPicture(portrait);
    }

    private void CompleteDisplayAnimatedText(StoryLine line, bool forceSkip)
    {
        bool isIntroduced = line.Speaker.Length > 0 && (namesAlways || line.Speaker != storyCharacterNameText.Value);
        // The words stay where they are, also when nobody is named.
        storyCharacterNameText.Object.Alpha = isIntroduced ? 1 : 0;
        if (isIntroduced)
        {
            storyCharacterNameText.Value = line.Speaker;
            storyMainTextPanel.Alpha = 0;
        }
        storyMainTextPanel.Fade(1, FadeSeconds);
        animateMainTextRoutine = Run(AnimateMainText(line.Words, forceSkip));
    }

    private IEnumerator AnimateMainText(string words, bool forceSkip)
    {
        textIsAnimating = true;
        skipAnimatingText = forceSkip;
        tapSign.Active = !signsAtEnd;
        yield return storyMainText.Type(words, "text", () => skipAnimatingText);
        textIsAnimating = false;
        if (storyTexts.Count == 0 && !waitsAtEnd)
        {
            End();
            yield break;
        }
        yield return WaitForTap();
    }

    private IEnumerator WaitForTap()
    {
        tapSign.Active = true;
        if (pause <= 0) yield break;
        yield return Yielders.Get(pause);
        GoOn();
    }

    private void End()
    {
        tapSign.Active = false;
        Action? next = storyEndAction;
        storyEndAction = null;
        next?.Invoke();
    }
}
