/*
 * Keeps one look of a button, its interactable flag and five tints, and writes all six back
 * together.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record ButtonStateElement(Button buttonUI, bool interactable, Color normalColor, Color pressColor, Color disableColor,
    Color highlightColor, Color selectedColor) : IElement
{
    /// <summary>
    /// The values are read once, here, so what happens to the button later doesn't change the look
    /// that was kept.
    /// </summary>
    public ButtonStateElement(Button button) : this(button, button.Interactable, button.NormalTint, button.PressedTint, button.DisabledTint,
        button.HoverTint, button.SelectedTint) { }

    public void UpdateUI()
    {
        if (!buttonUI.Exists()) return;
        buttonUI.Interactable = interactable;
        buttonUI.NormalTint = normalColor;
        buttonUI.PressedTint = pressColor;
        buttonUI.DisabledTint = disableColor;
        buttonUI.HoverTint = highlightColor;
        buttonUI.SelectedTint = selectedColor;
    }
}
