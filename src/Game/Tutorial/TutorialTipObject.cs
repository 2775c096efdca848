using System.Collections;
using Orvane.Game.Battle.Service;

namespace Orvane.Game.Tutorial;

/// <summary>Something with a one-time tip, which is given beside it as soon as it is seen.</summary>
public sealed class TutorialTipObject : Component
{
    public TutorialTip tutorialTip;
    public TutorialType type = TutorialType.Wait;

    /// <summary>Where to drag it.</summary>
    public SceneObject? reference;

    /// <summary>The drag goes from the reference to this object.</summary>
    public bool reverseDrag;

    /// <summary>Not in the regional edition.</summary>
    public bool ignoreIfChinaBuild;

    /// <summary>Shown without the hand.</summary>
    public bool focusObject;

    /// <summary>The scene's camera moves to it.</summary>
    public bool panToObject;

    public void RunCallTutorialTip()
    {
        if (!Configuration.Instance.BattleVerificationMode && !(ignoreIfChinaBuild && Edition.Current.HasChannel)
            && TutorialManager.Instance.CanRunTutorialTip(tutorialTip))
            Run(ShowTipWhenReady());
    }

    protected override void OnEnable() => RunCallTutorialTip();

    private IEnumerator ShowTipWhenReady()
    {
        do yield return Yielders.EndOfFrame;
        while (!TutorialManager.IsSceneReady || !Reach.CanTouch(Object));
        TutorialManager.Instance.RunTutorialTip(tutorialTip,
            new(Object, type) { Goal = reference, IsReversed = reverseDrag, IsFocus = focusObject, Pans = panToObject });
    }
}
