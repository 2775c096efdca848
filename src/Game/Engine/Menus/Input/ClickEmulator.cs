namespace Orvane.Game.Engine.Menus.Input;

/// <summary>Shows its image above all others while something is pressed.</summary>
public sealed class ClickEmulator : Component
{
    public void PointerDownEvent()
    {
        Object.BringToFront();
        Show(true);
    }

    public void PointerUpEvent() => Show(false);

    private void Show(bool isPressed)
    {
        Object.Get<Image>()?.Enabled = isPressed;
    }
}
