using System.Collections;

namespace Orvane.Game.Engine.Shared;

/// <summary>
/// Fades and blinks. The routines are for the caller to run on a component of its own, with which they end. zeroAlpha begins
/// at invisible; zeroHide deactivates what ends there.
/// </summary>
public sealed partial class SharedManager
{
    public IEnumerator FadeGroupRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false, float delay = 0,
        bool zeroHide = true) => Nothing();

    public void DoFadePanel(SceneObject? target, float value, float time, bool zeroAlpha = false, bool zeroHide = true) => Pending.Note();

    public IEnumerator FadePanelRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false, float delay = 0,
        bool zeroHide = true) => Nothing();

    public void DoFadeSprite(SceneObject? target, float value, float time, bool zeroAlpha = false, bool zeroHide = true,
        Queue<Action>? actionQueue = null) => Pending.Note();

    public IEnumerator FadeSpriteRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false, float delay = 0,
        bool zeroHide = true, Queue<Action>? actionQueue = null) => Nothing();

    public void DoFadeImage(SceneObject? target, float value, float time, bool zeroAlpha = false, bool zeroHide = true,
        Queue<Action>? actionQueue = null) => Pending.Note();

    public IEnumerator FadeImageRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false, float delay = 0,
        bool zeroHide = true, Queue<Action>? actionQueue = null) => Nothing();

    public void DoFadeMaterial(SceneObject? target, float value, float time, bool zeroAlpha = false) => Pending.Note();
    public IEnumerator FadeMaterialRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false) => Nothing();

    public void DoFadeText(SceneObject? target, float value, float time, bool zeroAlpha = false) => Pending.Note();

    public IEnumerator FadeTextRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false, float delay = 0) =>
        Nothing();

    public void DoFadeTextMesh(SceneObject? target, float value, float time, bool zeroAlpha = false) => Pending.Note();

    public IEnumerator FadeTextMeshRoutine(SceneObject? target, float value, float time, bool zeroAlpha = false, float delay = 0) =>
        Nothing();

    public IEnumerator BlinkSpriteRoutine(SceneObject target, int blinks, float time) => Nothing();
    public IEnumerator BlinkImageRoutine(SceneObject target, int blinks, float time) => Nothing();

    /// <summary>Moves a canvas from one scale to another; the resolution is the one it has at scale 1.</summary>
    public void ZoomCanvas(SceneObject canvas, Vector2 defaultRes, float initialScale, float targetScale, float time) => Pending.Note();

    public void HidePanel(SceneObject panel) => Toggle(panel, false);
    public void ShowPanel(SceneObject panel) => Toggle(panel, true);

    private static void Toggle(SceneObject panel, bool isShown) =>
        (panel.Alpha, panel.Interactable, panel.AcceptsPointer) = (isShown ? 1 : 0, isShown, isShown);

    private static IEnumerator Nothing([System.Runtime.CompilerServices.CallerMemberName] string member = "")
    {
        Pending.Note(member);
        yield break;
    }
}
