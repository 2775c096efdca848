namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>While a finger lies between its buttons, none of them can be pressed.</summary>
public sealed class ImageButtonGroup : Component, IPointerListener
{
    public List<Button> imageButtons = [];

    void IPointerListener.OnPointer(PointerEvent e)
    {
        if (e.Moment is not (PointerMoment.Down or PointerMoment.Up)) return;
        e.IsHandled = true;
        foreach (Button button in imageButtons) button.Interactable = e.Moment == PointerMoment.Up;
    }
}
