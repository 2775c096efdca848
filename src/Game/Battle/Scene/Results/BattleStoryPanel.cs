using System.Collections;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>Types out what people say after a mission. A tap ends the typing, the next one brings the next text, and the last one leads home.</summary>
public sealed class BattleStoryPanel : MenuPanel<BattleStory>
{
    public SceneObject portraitFrame = null!, tapSign = null!;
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
        portraitFrame.Active = portrait != null;
        portraitImage.SetImageSprite(portrait, nativeSize: false);
        speakerText.Object.Active = line.Speaker.Length > 0;
        speakerText.Value = line.Speaker;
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
