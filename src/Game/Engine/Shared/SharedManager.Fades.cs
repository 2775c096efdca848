using System.Collections;

namespace Orvane.Game.Engine.Shared;

/// <summary>
/// Fades and blinks. The routines are for the caller to run on a component of its own, with which they end. zeroAlpha begins
/// at invisible; zeroHide deactivates what ends there. A newer fade takes the place of an older one.
/// </summary>
public sealed partial class SharedManager
{
    private static readonly int colorName = ValueNames.IdOf("_Color");

    private readonly Dictionary<(SceneObject Target, Faded What), (Tween Tween, Queue<Action>? ActionQueue)> fades = [];

    /// <summary>What of an object becomes transparent: all of it with what is below it, its picture or text, or its material.</summary>
    private enum Faded { Group, Picture, Material }

    public void DoFadePanel(SceneObject? target, float value, float time, bool zeroAlpha = false, bool zeroHide = true) =>
        Fade(target, Faded.Group, value, time, zeroAlpha, zeroHide);

    public IEnumerator FadePanelRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false, float delay = 0,
        bool zeroHide = true) => After(delay, () => DoFadePanel(target, value, time, zeroAlpha, zeroHide));

    /// <summary>Fades any picture or text. A button can't be used while it fades.</summary>
    public void DoFadeImage(SceneObject? target, float value, float time, bool zeroAlpha = false, bool zeroHide = true,
        Queue<Action>? actionQueue = null) => Fade(target, Faded.Picture, value, time, zeroAlpha, zeroHide, actionQueue);

    public IEnumerator FadeImageRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false, float delay = 0,
        bool zeroHide = true, Queue<Action>? actionQueue = null) =>
        After(delay, () => DoFadeImage(target, value, time, zeroAlpha, zeroHide, actionQueue));

    /// <summary>
    /// The picture turns a little darker for a moment, so many times in all. Darker flashes of what fills the screen are a danger to some.
    /// </summary>
    public IEnumerator BlinkSpriteRoutine(SceneObject target, int blinks, float time)
    {
        const float GreySeconds = 0.1f, Grey = 0.8f;
        Drawable? picture = target.Get<Drawable>();
        for (int i = 0; i < blinks && picture.Exists(); i++)
        {
            yield return Yielders.Get(Math.Max(0, time / blinks - GreySeconds));
            picture.Color = new(Grey, Grey, Grey);
            yield return Yielders.Get(GreySeconds);
            picture.Color = Color.White;
        }
    }

    public void HidePanel(SceneObject panel) => Toggle(panel, isShown: false);
    public void ShowPanel(SceneObject panel) => Toggle(panel, isShown: true);

    private static void Toggle(SceneObject panel, bool isShown)
    {
        panel.Alpha = isShown ? 1 : 0;
        panel.Interactable = isShown;
        panel.AcceptsPointer = isShown;
    }

    private static IEnumerator After(float delay, Action action)
    {
        if (delay > 0) yield return Yielders.Get(delay);
        action();
    }

    private void Fade(SceneObject? target, Faded what, float value, float time, bool zeroAlpha, bool zeroHide,
        Queue<Action>? actionQueue = null)
    {
        if (!target.Exists())
        {
            RunActionSequence(actionQueue);
            return;
        }
        target.Active = true;
        Control? button = what == Faded.Picture ? target.Get<Control>() : null;
        button?.Interactable = false;
        if (zeroAlpha) SetAlpha(target, what, 0);

        Tween tween = Stage.Tweens.Value(target, GetAlpha(target, what), value, time, alpha =>
        {
            if (target.Exists()) SetAlpha(target, what, alpha);
        });
        bool isReplacing = fades.TryGetValue((target, what), out (Tween Tween, Queue<Action>? ActionQueue) older);
        fades[(target, what)] = (tween, actionQueue);
        tween.Then(() =>
        {
            fades.Remove((target, what));
            button?.Interactable = true;
            if (zeroHide && value <= 0 && target.Exists()) target.Active = false;
            RunActionSequence(actionQueue);
        }).OrElse(() =>
        {
            // A newer fade goes on from here.
            if (fades.GetValueOrDefault((target, what)).Tween != tween) return;
            fades.Remove((target, what));
            button?.Interactable = true;
        });
        if (!isReplacing || older.Tween.IsDone) return;
        // Otherwise a fade-out would end inside a fade-in and hide the object for good.
        older.Tween.Stop();
        RunActionSequence(older.ActionQueue);
    }

    private static float GetAlpha(SceneObject target, Faded what) => what switch
    {
        Faded.Group => target.Alpha,
        Faded.Picture => target.Get<Drawable>()?.Color.A ?? 0,
        _ => MaterialColor(target.Get<Image>()).A,
    };

    private static void SetAlpha(SceneObject target, Faded what, float alpha)
    {
        if (what == Faded.Group) target.Alpha = alpha;
        else if (target.Get<Drawable>() is not { } picture) return;
        else if (what == Faded.Picture) picture.Color = picture.Color with { A = alpha };
        else picture.Values.Set(colorName, MaterialColor(picture) with { A = alpha });
    }

    /// <summary>The picture's own color; the material is shared with others.</summary>
    private static Color MaterialColor(Drawable? picture) =>
        picture == null ? Color.White : picture.Values.Has(colorName) ? picture.Values.Color(colorName)
        : picture.Material is { } material && material.Has(colorName) ? material.Color(colorName) : Color.White;
}
