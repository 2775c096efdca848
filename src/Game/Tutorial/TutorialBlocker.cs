using Orvane.Game.Entities;

namespace Orvane.Game.Tutorial;

/// <summary>
/// Darkens all but the thing that the tutorial speaks of, and lets a hand point at it. When the thing can't be touched, because
/// it is gone or something else lies over it, the screen is the player's.
/// </summary>
public sealed partial class TutorialBlocker : Component
{
    private const float LookSeconds = 0.2f, SeenThrough = 0.5f, FadeSeconds = 0.5f;

    private static readonly PerRun<bool> areUp = new();

    public SceneObject curtain = null!, dark = null!, northBlock = null!, southBlock = null!, westBlock = null!, eastBlock = null!,
        holeFrame = null!, goalFrame = null!;

    private SceneObject? currentObject;
    private HitArea? foreground;
    private float untilLook;
    private bool isLeaving;

    /// <summary>What is shown beside the words; null while only the words count.</summary>
    public Explanation? Shown { get; private set; }

    /// <summary>The dark panels are in use.</summary>
    public static bool blockersAreUp { get => areUp.Value; set => areUp.Value = value; }

    private Canvas Canvas => Object.GetAbove<Canvas>()!;

    /// <summary>Called when the player is back in the game.</summary>
    public void AppResumed() => Object.Active = GameController.CurrentScene != GameSceneName.LoadingScene && blockersAreUp;

    /// <summary>Explains something, over a dark screen or beside the thing that it is about.</summary>
    public void RevealObject(string words, Explanation? explanation, bool isTip)
    {
        Shown = explanation is { Object: not null } && (explanation.Type != TutorialType.Wait || explanation.IsFocus) ? explanation : null;
        LeadsOn = isTip || explanation is null or { Type: TutorialType.Wait };
        Stage.Tweens.StopAll(Object);
        isLeaving = false;
        Object.Alpha = 1;
        Object.AcceptsPointer = true;
        Object.Active = true;
        tutorialSkipButtonText.Value = (isTip ? "Skip All Tips" : "Skip Tutorial").Translate();
        tutorialSkipButton.Active = FeatureManager.allowSkipTutorial
            || !Edition.Current.HasChannel && FeatureManager.OriginalAPIUrl != Configuration.Deployment.ProdURL;
        // A player who carries something must see its place, and reach it.
        bool isLight = Shown is { IsLight: true };
        dark.AcceptsPointer = !isLight && Shown?.Type != TutorialType.Drag;
        dark.Alpha = isLight ? 0 : dark.AcceptsPointer ? 1 : SeenThrough;
        currentObject = Shown?.Object;
        untilLook = LookSeconds;
        ExposeObject();
        ShowAndAnimateText(words);
    }

    /// <summary>The screen is the player's, though the words are still to be seen for a moment.</summary>
    public void AnimateDown()
    {
        if (!Object.Active || isLeaving) return;
        isLeaving = true;
        blockersAreUp = Object.AcceptsPointer = false;
        ForgetSpeech();
        SlideDown();
        Object.Fade(0, FadeSeconds).Then(Hide);
    }

    /// <summary>The same, after some last words. A click on them sends them away, and beside them all is open.</summary>
    public void TakeLeave(string words)
    {
        const float ReadSeconds = 5;
        if (!Object.Active || isLeaving) return;
        isLeaving = true;
        LeadsOn = blockersAreUp = dark.AcceptsPointer = false;
        dark.Alpha = 0;
        foreach (SceneObject mark in (ReadOnlySpan<SceneObject>)[holeFrame, goalFrame, tutorialSkipButton]) mark.Active = false;
        Point(default);
        ShowAndAnimateText(words);
        Object.Fade(0, FadeSeconds).After(ReadSeconds).Then(Hide);
    }

    /// <summary>Hides it at once.</summary>
    public void Hide()
    {
        Shown = null;
        blockersAreUp = false;
        Object.Active = false;
    }

    /// <summary>However the panel is hidden, the tip ends with it, and nobody speaks on.</summary>
    protected override void OnDisable()
    {
        TutorialManager.showingTip = false;
        ForgetSpeech();
        BringToFront(null);
        // While the game ends, the sounds can be gone already.
        if (SoundManager.HasInstance) SoundManager.Instance.StopSpeech();
    }

    protected override void LateUpdate()
    {
        if (isLeaving)
        {
            BringToFront(null);
            return;
        }
        if (Shown != null && (untilLook -= Stage.Clock.RealDelta) <= 0)
        {
            untilLook = LookSeconds;
            currentObject = Shown.Find();
            // A step waits for its thing; a tip has been given, unless a question only covers it.
            if (currentObject == null && TutorialManager.showingTip && !AlertController.IsAnyAlertOpen)
            {
                AnimateDown();
                return;
            }
        }
        ExposeObject();
    }

    /// <summary>Lays the dark panels around the thing, wherever it goes.</summary>
    private void ExposeObject()
    {
        Rect screen = Canvas.Box.Rect;
        Rect hole = currentObject.Exists() && !Reach.IsLeaving(currentObject) ? PlaceOf(currentObject).Intersect(screen) : default;
        // The panels around it would round a broken edge differently.
        hole = new(ToWholePixels(hole.X), ToWholePixels(hole.Y), ToWholePixels(hole.Width), ToWholePixels(hole.Height));
        // What has only begun to unfold has no breadth yet.
        bool hasHole = Shown != null && currentObject.Exists() && hole is { Width: >= 0, Height: >= 0 };
        blockersAreUp = Shown == null || hasHole;
        curtain.Active = blockersAreUp;
        holeFrame.Active = hasHole;
        // What is only shown can be tapped like all around it.
        holeFrame.AcceptsPointer = Shown is { IsFocus: true };
        SetArea(northBlock, new(screen.X, hasHole ? hole.Top : screen.Y, screen.Width, hasHole ? screen.Top - hole.Top : screen.Height));
        foreach (SceneObject panel in (ReadOnlySpan<SceneObject>)[southBlock, westBlock, eastBlock]) panel.Active = hasHole;
        if (hasHole)
        {
            SetArea(southBlock, new(screen.X, screen.Y, screen.Width, hole.Y - screen.Y));
            SetArea(westBlock, new(screen.X, hole.Y, hole.X - screen.X, hole.Height));
            SetArea(eastBlock, new(hole.Right, hole.Y, screen.Right - hole.Right, hole.Height));
            SetArea(holeFrame, hole);
        }
        goalFrame.Active = hasHole && Shown!.Goal.Exists();
        if (goalFrame.Active) SetArea(goalFrame, PlaceOf(Shown!.Goal!));
        Point(hasHole ? hole : default);
        PlaceSpeech(hasHole ? hole : default);
        BringToFront(hasHole && currentObject?.Get<EntityPicture>() != null ? Reach.TouchedPart(currentObject) : null);
    }

    /// <summary>Whoever else stands in the frame of somebody or of a room isn't meant there.</summary>
    private void BringToFront(SceneObject? thing)
    {
        if (foreground.Exists() && foreground.Object == thing) return;
        foreground?.Destroy();
        foreground = thing?.Add<HitArea>();
        foreground?.SortingLayer = "Outside";
    }

    private Rect PlaceOf(SceneObject item) => Reach.PlaceOf(item, Canvas);

    /// <summary>In a small window, a unit is one and a half pixels.</summary>
    private float ToWholePixels(float units) => MathF.Round(units * Canvas.Scale) / Canvas.Scale;

    private static void SetArea(SceneObject panel, Rect area)
    {
        panel.Box.Position = area.Middle;
        panel.Box.Size = area.Size;
    }

    /// <summary>Until somebody has come to speak, a touch was meant for what was there before.</summary>
    private void ChildTouched()
    {
        if (!isComing) TutorialManager.Instance.BlockerTouched();
    }
}
