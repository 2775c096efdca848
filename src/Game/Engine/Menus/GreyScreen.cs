namespace Orvane.Game.Engine.Menus;

/// <summary>The grey behind the topmost menu panel. A click on it leads one panel back.</summary>
public sealed class GreyScreen : Component
{
    private double laidAt;

    public void Toggle(bool show)
    {
        Object.Get<Animator>()!["show"] = show;
        Object.Interactable = Object.AcceptsPointer = show;
    }

    /// <summary>Just beneath the panel, also when it lay above.</summary>
    public void LieBeneath(MenuPanel panel)
    {
        laidAt = Stage.Clock.RealNow;
        Object.SendToBack();
        Object.Index = panel.Object.Index - 1;
    }

    private void GoBackOneMenuPanel()
    {
        // A double click that opens a panel doesn't close it again, even when what was clicked on has gone.
        if (Stage.Clock.RealNow - laidAt > PointerEvent.DoubleClickSeconds) MenuPanelController.GoBack();
    }
}
