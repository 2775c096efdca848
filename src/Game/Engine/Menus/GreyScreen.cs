namespace Orvane.Game.Engine.Menus;

/// <summary>The gray behind the topmost menu panel. A click on it leads one panel back.</summary>
public sealed class GreyScreen : Button
{
    private const double DeafSeconds = 1;

    private double deafUntil;

    /// <summary>Something lay over the panel, and a click too many on it is no click beside the panel.</summary>
    public void IgnoreForAMoment() => deafUntil = Stage.Clock.RealNow + DeafSeconds;

    /// <summary>Does all that a scene has to do when its menu panels change.</summary>
    public void Attend(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel)
    {
        if (panel != null)
        {
            LieBeneath(panel);
            if (menuEvent == UIMenuEvent.Closed) panel.MenuReturnedCallback();
        }
        Toggle(isVisible && panel is { disableUIBlocker: false });
    }

    public void Toggle(bool show)
    {
        Object.Get<Animator>()!["show"] = show;
        Object.Interactable = Object.AcceptsPointer = show;
    }

    /// <summary>Just beneath the panel, also when it lay above.</summary>
    public void LieBeneath(MenuPanel panel)
    {
        Object.SendToBack();
        Object.Index = panel.Object.Index - 1;
    }

    protected override void Use(PointerEvent e)
    {
        // A double click that opens a panel doesn't close it again, even when what was clicked on has gone.
        bool isSecond = e.Clicks % 2 == 0;
        if (e.Moment == PointerMoment.Click && !isSecond && Stage.Clock.RealNow >= deafUntil) MenuPanelController.GoBack();
    }
}
