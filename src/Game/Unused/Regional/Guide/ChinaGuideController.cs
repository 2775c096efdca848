/*
 * Shows one guide step at a time: a light with a hole over the step's object, words, an arrow or a
 * next button, and a role image. Guide sets all of this up for a new step, and LateUpdate then
 * keeps hole, words and arrows on the object as it moves. Skipping, advancing and pausing are left
 * to ChinaGuideManager, so this class only displays the step it was given.
 */
using Orvane.Game.Tutorial;

namespace Orvane.Game.Regional.Guide;

/// <summary>Darkens all but what a step is about, and says why.</summary>
public sealed class ChinaGuideController : Component
{
    /// <summary>
    /// Gaps between the words and the screen: Edge at the top, Below at the bottom.
    /// </summary>
    private const float Edge = 6, Below = 62;

    /// <summary>How far the arrow reaches into the hole.</summary>
    private const float Inside = 10;

    private readonly RectGuide rectGuide = null!;
    private readonly CircleGuide circleGuide = null!;
    private readonly SceneObject descRoot = null!, nextGuideStepButton = null!, rightArrowImage = null!, leftArrowImage = null!,
        leftRoleImage = null!, rightRoleImage = null!;
    private readonly Text guideDescText = null!;
    /// <summary>
    /// Null until the first call of Guide; PlaceOfStep must not run before that.
    /// </summary>
    private ChinaGuideStep? step;

    /// <summary>
    /// Any type but Circle, and also a missing step, gets the rectangle.
    /// </summary>
    private GuideBase Light => step?.guideType == ChinaGuideType.Circle ? circleGuide : rectGuide;

    /// <summary>The player sees what the step is about, and nothing else lies over it.</summary>
    private bool IsThere => step.Exists() && (step.isillustrate ? step.Object.IsShown : Reach.CanTouch(step.Object));

    public void Guide(ChinaGuideStep shown, TranslateType translateType, float time)
    {
        // Has to come first: Light and PlaceOfStep below both read this field.
        step = shown;
        Object.Active = true;
        nextGuideStepButton.Active = shown.isCanClick;
        guideDescText.Value = shown.descText.Translate();
        descRoot.Active = shown.descText.Length > 0;
        // A step that can be clicked on shows the next button and no arrow; any other shows
        // exactly one of the two arrows.
        rightArrowImage.Active = shown.isRightArrowShow && !shown.isCanClick;
        leftArrowImage.Active = !shown.isRightArrowShow && !shown.isCanClick;
        leftRoleImage.Active = shown.isLeftRoleShow;
        rightRoleImage.Active = !shown.isLeftRoleShow;
        rectGuide.Object.Active = Light == rectGuide;
        circleGuide.Object.Active = Light == circleGuide;
        Light.IsClosed = shown.isillustrate;
        Light.Guide(PlaceOfStep(), translateType, time);
        rectGuide.Shrink();
        PlaceWords();
    }

    /// <summary>
    /// Lets the event advance the guide just as the button does. OnDisable must remove the same
    /// handler, or a hidden guide would still move on.
    /// </summary>
    protected override void OnEnable() => EventManager.AddListener(BroadcastEventType.ChinaGuideNextStep, OnNextGuideStepButtonClick);
    protected override void OnDisable() => EventManager.RemoveListener(BroadcastEventType.ChinaGuideNextStep, OnNextGuideStepButtonClick);

    protected override void LateUpdate()
    {
        // Returning here also keeps PlaceOfStep from reading an object that is gone.
        if (!IsThere)
        {
            ChinaGuideManager.Instance.Pause();
            return;
        }
        Light.Follow(PlaceOfStep());
        PlaceWords();
    }

    private void OnSkipGuideButtonClick() => ChinaGuideManager.Instance.SkipGuide();
    private void OnNextGuideStepButtonClick() => ChinaGuideManager.Instance.NextGuideStep();

    private Rect PlaceOfStep() => Reach.PlaceOf(step!.Object, Object.GetAbove<Canvas>()!);

    /// <summary>The words stand on the other half of the screen, the arrow at the thing's edge.</summary>
    private void PlaceWords()
    {
        Rect screen = Object.GetAbove<Canvas>()!.Box.Rect;
        Rect hole = PlaceOfStep();
        Vector2 middle = hole.Middle;
        float half = descRoot.Box.Size.Y / 2;
        // Y grows upwards. With a screen from 0 to 600 and half = 50, a hole centred at 200 puts
        // the words at 600 - 6 - 50 = 544, and one at 400 puts them at 0 + 62 + 50 = 112.
        descRoot.Box.Position = new(0, middle.Y < screen.Y + screen.Height / 2 ? screen.Top - Edge - half : screen.Y + Below + half);
        // A hole 100 wide and an arrow 40 wide give 50 + 20 - 10 = 60, so the arrow's near edge
        // lies 40 from the middle, 10 inside the hole. The left arrow uses the right one's width,
        // so both should be equally wide.
        float aside = hole.Width / 2 + rightArrowImage.Box.Size.X / 2 - Inside;
        rightArrowImage.Box.Position = middle with { X = middle.X + aside };
        leftArrowImage.Box.Position = middle with { X = middle.X - aside };
    }
}
