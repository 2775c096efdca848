using System.Collections;
using Orvane.Game.Net.Account;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>Types out what people say after a mission. A tap ends the typing, the next one brings the next text, and the last one leads home.</summary>
public sealed class BattleStoryPanel : MenuPanel<BattleStory>
{
    private const float FadeSeconds = 0.5f;
    private const int PortraitDownloads = 10;

    public SceneObject portraitFrame = null!, storyMainTextPanel = null!, tapSign = null!;
    public Image portraitImage = null!;
    public Text speakerText = null!, storyText = null!;

    private int current;
    private bool isTyping, isSkipped, hasLeft;

    protected override BattleStory Sample => new(["[userprofile][username]: Well aimed. Now I get towed home.", "[crew/portrait/bo-liri]Bo-Liri: It is the only part of the day when nobody asks anything."], null);

    public override void ShowMenu()
    {
        base.ShowMenu();
        Tell();
    }

    public override void CloseMenu(Action? endAction)
    {
        base.CloseMenu(endAction);
        if (hasLeft) return;
        hasLeft = true;
        Subject.Home?.Invoke();
    }

    private void ContinueMissionStory()
    {
        if (isTyping) isSkipped = true;
        else if (++current < Subject.Texts.Count)
        {
            SoundManager.Instance.PlaySound("Click.ogg");
            Tell();
        }
        else CloseMenu();
    }

    private void Tell()
    {
        StoryLine line = StoryLine.Parse(Subject.Texts[current], UserManager.Instance.user.Name);
        SpriteDesign? portrait = line.Picture;
        if (portrait == null)
        {
            portraitFrame.Active = false;
            Say(line);
            return;
        }
        // A line isn't lost with its picture.
        HashSet<int> files = [];
        AssetDownloadHelper.ExtractFileIds(files, portrait);
        AlertController.StartAssetDownload(files, PortraitDownloads, endAction: success =>
        {
            if (!this.Exists()) return;
            if (success) ShowPortrait(portrait);
            Say(line);
        });
    }

    private void ShowPortrait(SpriteDesign portrait)
    {
        portraitFrame.Active = true;
        portraitFrame.Alpha = 0;
        portraitFrame.Fade(1, FadeSeconds);
        portraitImage.SetImageSprite(portrait, nativeSize: false);
    }

    /// <summary>Whoever goes on speaking isn't named again.</summary>
    private void Say(StoryLine line)
    {
        bool isIntroduced = line.Speaker.Length > 0 && line.Speaker != speakerText.Value;
        speakerText.Object.Active = isIntroduced;
        if (isIntroduced)
        {
            speakerText.Value = line.Speaker;
            storyMainTextPanel.Alpha = 0;
        }
        storyMainTextPanel.Fade(1, FadeSeconds);
        Run(Type(line.Words));
    }

    private IEnumerator Type(string words)
    {
        isTyping = true;
        isSkipped = false;
        tapSign.Active = false;
        storyText.Value = words;
        for (storyText.Letters = 1; storyText.Letters < words.Length && !isSkipped; storyText.Letters++)
        {
            if (storyText.Letters % 2 == 0) SoundManager.Instance.PlaySound("text");
            yield return null;
        }
        storyText.Letters = int.MaxValue;
        tapSign.Active = true;
        isTyping = false;
    }
}
