namespace Orvane.Game.Engine.Menus;

/// <summary>The grey behind the topmost menu panel. A click on it leads one panel back.</summary>
public sealed class GreyScreen : Component
{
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

    private void GoBackOneMenuPanel() => MenuPanelController.GoBack();
}
