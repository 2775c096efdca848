using Orvane.Game.Home.Scene;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Store.Crates;

/// <summary>The wheel turns, the crate swells and shakes, and bursts.</summary>
public sealed partial class CrateRewardSceneController
{
    private const float SkipSeconds = 1, SwellDelay = 1, SwellSeconds = 3, Swollen = 1.5f, ShakeDelay = 1.25f, LastShake = 0.5f;
    private const int ShakeWidth = 2;

    public SceneObject rewardItem = null!, lightShow = null!;
    public PrizePicture rewardPicture = null!;
    public Text rewardItemNameText = null!;
    public Button returnSceneButton = null!, reOpenboxButton = null!;

    /// <summary>The open button, and the crate itself.</summary>
    public void OpenCrate()
    {
        if (!isAnswered || !openCrateButton.Object.Active) return;
        bool skips = skipAnimation;
        openCrateButton.Object.Active = false;
        SoundManager.Instance.PlaySound("BoxOpen.ogg");
        Hide(explanationText);
        Hide(rewardCrateContentPanel);
        rewardCrateIcon.Object.Get<PunchAnimator>()?.StopAnimation();
        if (skips) Object.After(SkipSeconds, SelectorAnimationComplete);
        else
        {
            SharedManager.Instance.DoFadePanel(crateSlotMachine, 1, FadeSeconds, zeroAlpha: true);
            crateSlotMachineContainer.endAction = SelectorAnimationComplete;
            crateSlotMachineContainer.Open();
        }
        Stage.Tweens.Value(rewardCrateIcon.Object, 1f, Swollen, SwellSeconds, scale => rewardCrateIcon.Box.Scale = new(scale))
            .After(SwellDelay);
        Shake(ShakeDelay).Repeating();
    }

    /// <summary>Opens another crate of the same kind.</summary>
    public void OnReOpenClicked()
    {
        reOpenboxButton.Interactable = returnSceneButton.Interactable = false;
        LoadNextScene(nameof(GameSceneName.CrateRewardScene), "");
    }

    public void ReturnToShip() => HomeScene.Return("Returning to ship...".Translate());

    private void SelectorAnimationComplete()
    {
        Stage.Tweens.StopAll(rewardCrateIcon.Object);
        Shake(LastShake).Then(ExplodeCrate);
    }

    private void ExplodeCrate()
    {
        SoundManager.Instance.PlaySound("Shine.ogg");
        SoundManager.Instance.PlaySound("RewardCollect.ogg");
        rewardCrateIcon.Object.Active = false;
        lightShow.Active = true;
        SharedManager.Instance.DoFadePanel(rewardItem, 1, FadeSeconds, zeroAlpha: true);
        Stage.Tweens.Value(rewardPicture.Object, 1f, Swollen, 1f, scale => rewardPicture.Box.Scale = new(scale)).After(FadeSeconds);
        returnSceneButton.Object.Active = true;
        if (crateSlotMachine.Active) Hide(crateSlotMachine);
        if (Subject.Quantity < 1) return;
        selectedItemCrateRemaining.Value = "x{0} left".Translate(Subject.Quantity);
        OfferAnother();
    }

    /// <summary>It comes after the prize. Its place is kept, so that the way back doesn't move under the pointer.</summary>
    private void OfferAnother()
    {
        SceneObject another = reOpenboxButton.Object;
        another.Active = true;
        SharedManager.Instance.HidePanel(another);
        Object.After(FadeSeconds, () =>
        {
            SharedManager.Instance.ShowPanel(another);
            SharedManager.Instance.DoFadePanel(another, 1, FadeSeconds, zeroAlpha: true);
        });
    }

    private Tween Shake(float delay)
    {
        Vector2 home = rewardCrateIcon.Box.Offset;
        return Stage.Tweens.Change(rewardCrateIcon.Object, LastShake,
                share => rewardCrateIcon.Box.Offset = share >= 1 ? home : home + new Vector2(Aside(), Aside()))
            .After(delay).OrElse(() => rewardCrateIcon.Box.Offset = home);

        static int Aside() => Random.Shared.Next(-ShakeWidth, ShakeWidth + 1);
    }

    private static void Hide(SceneObject panel) => panel.Fade(0, FadeSeconds).Then(() => panel.Active = false);
}
