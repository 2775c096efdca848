namespace Orvane.Game.Engine.Menus;

/// <summary>The grey behind the topmost menu panel. A click on it leads one panel back.</summary>
public sealed class GreyScreen : Component
{
    /// <summary>A double click that opens a panel doesn't close it again.</summary>
    private const double DoubleClickSeconds = 0.35;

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
        if (Stage.Clock.RealNow - laidAt > DoubleClickSeconds) MenuPanelController.GoBack();
    }
}
