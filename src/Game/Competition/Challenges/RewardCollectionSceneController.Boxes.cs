/*
 * Brings each prize box in and opens it. FillBox lets a blinking glow grow, fades the box in,
 * shakes it and only then lets it be clicked. A click, or the collect button, goes through
 * CollectSingleBox, OpenBox and BoxOpened, each started when the animation before it ends.
 * AcceptsPointer on the box's button marks a box that is ready and still closed.
 */
using System.Collections;
using Orvane.Game.Store.Crates;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Competition.Challenges;

/// <summary>How a box comes, and what a click lets out of it.</summary>
public sealed partial class RewardCollectionSceneController
{
    private const float GrowSeconds = 1.5f, FadeSeconds = 0.5f, ShakeSeconds = 1, BlinkSeconds = 0.08f, LidSeconds = 0.2f;
    private const float ArrivingSize = 1.15f;
    private const int LongestWait = 3;

    /// <summary>A glow comes nearer, and shows the box once it has arrived.</summary>
    private void FillBox(RewardItemBox box, OvResourceGroup prize)
    {
        box.Object.Active = true;
        box.itemReward = prize;
        box.quantityText.Value = "";
        box.button.Object.AcceptsPointer = false;
        box.prizeImage.SetPicture(prize.GetSpriteForReward());
        box.prizeImage.Object.Active = false;
        box.realBox.Object.Alpha = 0;
        Run(Blink(box, PrizeGlow.Of(prize)));
        box.Object.Box.Scale = new(0.2f);
        box.Object.Grow(ArrivingSize, GrowSeconds).Then(() =>
        {
            box.realBox.Object.Fade(1, FadeSeconds);
            // Switching this layer off also ends the loop in Blink, which runs as long as it is
            // active.
            box.layers[0].Fade(0, FadeSeconds).Then(() => box.layers[0].Active = false);
            Shake(box.Object, ShakeSeconds, () => box.Object.Grow(1, LidSeconds).Then(() =>
            {
                collectButton.Interactable = box.button.Object.AcceptsPointer = true;
                Run(Punch(box));
            }));
        });
    }

    private static IEnumerator Blink(RewardItemBox box, Color glow)
    {
        for (int step = 0; box.layers[0].Active; step++)
        {
            // Neighbouring layers alternate and swap at each step: with three layers, step 0 gives
            // white, glow, white and step 1 gives glow, white, glow.
            for (int i = 0; i < box.layers.Length; i++) box.layers[i].Get<Image>()!.Color = (i + step) % 2 == 1 ? glow : Color.White;
            yield return Yielders.Get(BlinkSeconds);
        }
    }

    /// <summary>Moves the box after a while, to remind the player that it can be opened.</summary>
    private static IEnumerator Punch(RewardItemBox box)
    {
        // Waits from 1 to just under 3 seconds, at random, so that the boxes don't all move
        // together.
        yield return Yielders.Get(1 + Random.Shared.NextSingle() * (LongestWait - 1));
        // Asked again after the wait, since the box may have been opened or removed meanwhile.
        if (box.Exists() && box.button.Object.AcceptsPointer) box.button.Object.Get<PunchAnimator>()?.StartAnimation(FadeSeconds);
    }

    private void CollectSingleBox(int index)
    {
        RewardItemBox box = rewardBoxes[index];
        if (!box.button.Object.AcceptsPointer) return;
        // Cleared before the animation starts, so that a second click, or the collect button after
        // a click, can't open the same box twice.
        box.button.Object.AcceptsPointer = false;
        box.button.Object.Get<PunchAnimator>()?.StopAnimation();
        Play("AI-battle-collect_Animation", box, () => OpenBox(box));
    }

    private void OpenBox(RewardItemBox box)
    {
        Object.After(LidSeconds, () => Play("ShipDestroy", box));
        box.realBox.Object.Grow(2, FadeSeconds);
        Shake(box.realBox.Object, ShakeSeconds, () => BoxOpened(box));
    }

    private void BoxOpened(RewardItemBox box)
    {
        // Hidden before the boxes are checked below; otherwise the last one would find itself
        // still closed and the return button would never appear.
        box.realBox.Object.Active = false;
        box.prizeImage.Object.Active = true;
        box.quantityText.Value = box.itemReward!.quantity.ToWholeString();
        if (rewardBoxes.Any(static one => one.realBox.Object.IsShown)) return;
        collectButton.Object.Active = false;
        returnButton.Object.Active = true;
    }

    /// <summary>
    /// The swing is at most 8 at first, at most 4 halfway and 0 at the end, so the item stands
    /// straight again when the end action runs.
    /// </summary>
    private void Shake(SceneObject item, float seconds, Action end) =>
        Stage.Tweens.Change(item, seconds, share => item.Box.Rotation = MathF.Sin(share * 40) * 8 * (1 - share)).Then(end);

    private static void Play(string animation, RewardItemBox box, Action? end = null) =>
        AnimationManager.Instance.CreateAnimationObject(AnimationManager.Instance.GetAnimationByKey(animation), "AnimationObject",
            box.Object.Box.WorldPosition, box.Object, destroy: true, endAction: end);
}
