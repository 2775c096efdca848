using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Ai.Editor;

/// <summary>A button of the editor, colored by whose things it is about.</summary>
public abstract class AIEditButtonBase : Component
{
    private static readonly Color[] colors = [new(12 / 255f, 155 / 255f, 213 / 255f), new(1, 170 / 255f, 0),
        new(40 / 255f, 216 / 255f, 49 / 255f), new(217 / 255f, 33 / 255f, 33 / 255f)];

    public Text buttonText = null!;
    public Image colorBand = null!;

    /// <summary>Shown around the chosen one.</summary>
    public SceneObject focus = null!;

    public AIButtonType buttonType;

    public Action? Pressed { get; set; }

    public void SetButtonState(AIButtonType type)
    {
        buttonType = type;
        UpdateButtonUI();
    }

    public virtual void UpdateButtonUI()
    {
        if (colors.ElementAtOrDefault((int)buttonType) is { A: > 0 } color) colorBand.Color = color;
    }

    /// <summary>The frame beats, since its button keeps still among the others.</summary>
    public void SetFocus(bool isChosen)
    {
        focus.Active = isChosen;
        focus.Get<Animator>()!["ShouldFlash"] = isChosen;
        PunchAnimator pulse = Object.GetOrAdd<PunchAnimator>();
        if (isChosen) pulse.StartAnimation(0.5f);
        else pulse.StopAnimation();
    }

    private void Press() => Pressed?.Invoke();
}
