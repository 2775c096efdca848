using System.Collections;
using Orvane.Game.Net.Account;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Adventure.Story;

/// <summary>Types out what people say, letter by letter, with their faces. A tap ends the typing, the next one brings the next text.</summary>
public sealed class StoryTeller : Component
{
    private const float FadeSeconds = 0.5f;
    private const double Hurry = 0.4;
    private const int PortraitDownloads = 10;

    public SceneObject portraitFrame = null!, storyMainTextPanel = null!, tapSign = null!;
    public Image portraitImage = null!;
    public Text speakerText = null!, storyText = null!;

    /// <summary>What follows waits for one more tap after the last text.</summary>
    public bool waitsAtEnd;

    /// <summary>Two taps right after each other lead to the last text.</summary>
    public bool canHurry;

    /// <summary>Whoever goes on speaking is named again.</summary>
    public bool namesAlways;

    /// <summary>Without a tap the next text comes after so many seconds; 0 is never.</summary>
    public float pause;

    private readonly Queue<StoryLine> texts = [];
    private Action? told;
    private Routine? typing;
    private bool isTyping, isSkipped, isFetching;
    private double lastTap;

    /// <summary>Begins to tell. The action runs when all is told.</summary>
    /// <param name="waits">What was told before stays until the next tap.</param>
    public void Tell(IEnumerable<string> lines, Action? next, bool waits = false) => Tell(lines.Select(static line => StoryLine.Parse(line, UserManager.Instance.user.Name)), next, waits);

    public void Tell(IEnumerable<StoryLine> lines, Action? next, bool waits = false)
    {
        texts.Clear();
        foreach (StoryLine line in lines) texts.Enqueue(line);
        told = next;
        if (texts.Count == 0) End();
        else if (waits) tapSign.Active = true;
        else Show(texts.Dequeue(), false);
    }

    public void Tap()
    {
        if (isFetching || told == null) return;
        SoundManager.Click();
        double now = Stage.Clock.RealNow;
        if (canHurry && texts.Count > 0 && now - lastTap < Hurry)
        {
            StoryLine last = texts.Last();
            texts.Clear();
            Show(last, true);
            return;
        }
        if (isTyping) isSkipped = true;
        else GoOn();
        lastTap = now;
    }

    private void GoOn()
    {
        if (texts.Count > 0) Show(texts.Dequeue(), false);
        else End();
    }

    private void Show(StoryLine line, bool isWhole)
    {
        typing?.Stop();
        isTyping = false;
        if (line.Picture is not { } portrait)
        {
            portraitFrame.Active = false;
            Say(line, isWhole);
            return;
        }
        isFetching = true;
        HashSet<int> files = [];
        AssetDownloadHelper.ExtractFileIds(files, portrait);
        AlertController.StartAssetDownload(files, PortraitDownloads, endAction: success =>
        {
            if (!this.Exists()) return;
            isFetching = false;
            // A line isn't lost with its picture.
            if (success) ShowPortrait(portrait);
            Say(line, isWhole);
        });
    }

    private void ShowPortrait(SpriteDesign portrait)
    {
        bool isThere = portraitFrame.Active && portraitImage.Sprite == portrait.EngineSprite;
        portraitFrame.Active = true;
        if (isThere) return;
        portraitFrame.Alpha = 0;
        portraitFrame.Fade(1, FadeSeconds);
        portraitImage.SetPicture(portrait);
    }

    private void Say(StoryLine line, bool isWhole)
    {
        bool isIntroduced = line.Speaker.Length > 0 && (namesAlways || line.Speaker != speakerText.Value);
        speakerText.Object.Active = isIntroduced;
        if (isIntroduced)
        {
            speakerText.Value = line.Speaker;
            storyMainTextPanel.Alpha = 0;
        }
        storyMainTextPanel.Fade(1, FadeSeconds);
        typing = Run(Type(line.Words, isWhole));
    }

    private IEnumerator Type(string words, bool isWhole)
    {
        isTyping = true;
        isSkipped = isWhole;
        tapSign.Active = false;
        storyText.Value = words;
        for (storyText.Letters = 1; storyText.Letters < words.Length && !isSkipped; storyText.Letters++)
        {
            if (storyText.Letters % 2 == 0) SoundManager.Instance.PlaySound("text");
            yield return null;
        }
        storyText.Letters = int.MaxValue;
        isTyping = false;
        if (texts.Count == 0 && !waitsAtEnd)
        {
            End();
            yield break;
        }
        tapSign.Active = true;
        if (pause <= 0) yield break;
        yield return Wait.Seconds(pause);
        GoOn();
    }

    private void End()
    {
        tapSign.Active = false;
        Action? next = told;
        told = null;
        next?.Invoke();
    }
}
