using System.Collections;
using Orvane.Game.Visuals.Widgets.Texts;

namespace Orvane.Game.Tutorial;

/// <summary>Somebody of the crew speaks, on the side of the screen where they cover nothing.</summary>
public sealed partial class TutorialBlocker
{
    private const float SlideSeconds = 0.25f, RiseSeconds = 0.5f, Aside = 6, Below = 62, Wide = 300, Narrow = 244;

    /// <summary>Fewer need less of the screen.</summary>
    private const int ManyLetters = 85;

    private const string VolumeKey = "TutorialVolume";

    public SceneObject tutorialStoryPanel = null!, tutorialSkipButton = null!, tutorialMuteButton = null!, tapSign = null!;

    /// <summary>
    /// The speech itself, while it is still being written, and where a tap on it sends it away. Where something is to be dragged,
    /// nothing else hears a tap.
    /// </summary>
    public SceneObject tutorialStorySkipButton = null!;

    public Image muteIcon = null!;
    public Text tutorialDialogText = null!, tutorialSkipButtonText = null!;

    private Routine? typing, coming;
    private Rect? restsAt;
    private bool textIsAnimating, characterIsLeft, isComing;

    /// <summary>A tap anywhere shows what comes next.</summary>
    public bool LeadsOn { get; private set; }

    private static bool CanSpeak =>
        FeatureManager.enableSpeechify
        && FeatureManager.supportedSpeechifyLanguages.Contains(LocalizationManager.Instance.CurrentServerLanguage,
            StringComparison.Ordinal);

    private float Volume => Stage.Platform.Prefs.GetFloat(VolumeKey, 1);

    /// <summary>Shows the whole text at once. False when it was all there.</summary>
    public bool SkipTextAnimation()
    {
        if (!textIsAnimating) return false;
        typing?.Stop();
        EndTyping();
        return true;
    }

    /// <summary>The speech can be seen through while the player aims at what lies below it.</summary>
    public void FadeSpeech(float alpha) => tutorialStoryPanel.Fade(alpha, 0.1f);

    private void ShowAndAnimateText(string key)
    {
        string words = key.Translate(My.User.Name);
        typing?.Stop();
        tutorialMuteButton.Active = CanSpeak;
        ShowVolume();
        tutorialStoryPanel.Alpha = 1;
        tutorialStoryPanel.Box.Size = tutorialStoryPanel.Box.Size with { X = words.Length < ManyLetters ? Narrow : Wide };
        typing = Run(Type(words));
    }

    private IEnumerator Type(string words)
    {
        textIsAnimating = true;
        tapSign.Active = tutorialStorySkipButton.Active = false;
        tutorialDialogText.Value = words;
        tutorialDialogText.Letters = 0;
        while (isComing) yield return null;
        tutorialStorySkipButton.Active = true;
        if (CanSpeak && Volume > 0) SoundManager.Instance.PlaySoundForText(words);
        yield return tutorialDialogText.Type(words);
        EndTyping();
    }

    private void EndTyping()
    {
        textIsAnimating = false;
        // Where the screen is the player's, the words stand over buttons that nobody means to press there.
        tutorialStorySkipButton.Active = isLeaving || Shown is { IsLight: true };
        tutorialDialogText.Letters = int.MaxValue;
        // Where something is to be done, a tap beside it leads nowhere.
        tapSign.Active = LeadsOn;
    }

    /// <summary>
    /// Away from the thing: on the other side, and above it where the two would meet. Whoever only speaks stays on their side.
    /// </summary>
    private void PlaceSpeech(Rect hole)
    {
        Rect screen = Canvas.Box.Rect;
        Vector2 size = tutorialStoryPanel.Box.Size;
        bool isLeft = hole.IsEmpty ? restsAt == null || characterIsLeft : hole.X + hole.Width / 2 >= screen.X + screen.Width / 2;
        Rect place = new(isLeft ? screen.X + Aside : screen.Right - Aside - size.X, screen.Y + Below, size.X, size.Y);
        bool isHigh = Shown is { SparesShip: true } || !place.Intersect(hole).IsEmpty
            || Shown?.Goal is { } goal && goal.Exists() && !place.Intersect(PlaceOf(goal)).IsEmpty;
        if (isHigh) place = place with { Y = screen.Top - Aside - size.Y };
        if (place == restsAt) return;
        bool wasUp = restsAt != null;
        restsAt = place;
        if (wasUp && isLeft == characterIsLeft)
        {
            if (!isComing) tutorialStoryPanel.Move(place.Middle, SlideSeconds);
            return;
        }
        characterIsLeft = isLeft;
        coming?.Stop();
        coming = Run(ComeUp(wasUp));
    }

    /// <summary>Whoever changes sides leaves the picture first.</summary>
    private IEnumerator ComeUp(bool wasUp)
    {
        isComing = true;
        // A click there is meant for what the speech makes room for.
        tutorialStoryPanel.AcceptsPointer = !wasUp;
        if (wasUp) yield return SlideDown();
        else
        {
            tutorialStoryPanel.Box.Position = OutOfView(restsAt!.Value.Middle);
            yield return Yielders.Get(RiseSeconds);
        }
        tutorialStoryPanel.AcceptsPointer = true;
        tutorialStoryPanel.Box.Position = OutOfView(restsAt!.Value.Middle);
        yield return tutorialStoryPanel.Move(restsAt.Value.Middle, RiseSeconds);
        isComing = false;
        // What it makes room for may have moved on.
        tutorialStoryPanel.Move(restsAt.Value.Middle, SlideSeconds);
    }

    private Tween SlideDown() => tutorialStoryPanel.Move(OutOfView(tutorialStoryPanel.Box.Position), RiseSeconds);

    private Vector2 OutOfView(Vector2 place) => place with { Y = Canvas.Box.Rect.Y - tutorialStoryPanel.Box.Size.Y };

    /// <summary>Next time the speech comes up anew.</summary>
    private void ForgetSpeech()
    {
        coming?.Stop();
        isComing = false;
        restsAt = null;
    }

    private void HurryText()
    {
        // Whoever always clicks twice means the text both times.
        if (SkipTextAnimation()) Stage.Pointer.SpendClick();
        else Hide();
    }

    private void SkipTutorial()
    {
        bool isTip = TutorialManager.showingTip;
        Action skip = isTip ? TutorialManager.Instance.SkipTips : TutorialManager.Instance.SkipTutorial;
        if (!Configuration.Instance.IsProdEnvironment) skip();
        else AlertController.ShowOptionPanel((isTip ? "Skip All Tips" : "Skip Tutorial").Translate(),
            (isTip ? "No more tips at all? They will not come back in the current account."
                : "Are you sure you want to skip the tutorial? You will not be able to start this tutorial again in the current account.")
            .Translate(), skip, loses: true);
    }

    private void MuteTutorial()
    {
        Stage.Platform.Prefs.Set(VolumeKey, Volume > 0 ? 0f : 1f);
        PlayerPrefsHelper.Save();
        if (Volume <= 0) SoundManager.Instance.StopSpeech();
        ShowVolume();
    }

    private void ShowVolume() => muteIcon.SetPicture(SpriteManager.GetSpriteByKey(Volume > 0 ? "AI_Voice_On" : "AI_Voice_Off"));
}
