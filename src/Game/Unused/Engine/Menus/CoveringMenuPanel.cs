namespace Orvane.Game.Engine.Menus;

/// <summary>A menu in whose place nothing else is seen: those beneath it are there again when it has gone.</summary>
public abstract class CoveringMenuPanel : MenuPanel
{
    /// <summary>A page of the panel beneath: the way back leads there, and closing the page closes that panel, too.</summary>
    public bool SubMenuPanel;

    private bool isCovering;

    protected internal override bool LeadsBack => SubMenuPanel || base.LeadsBack;

    public override void ShowMenu()
    {
        base.ShowMenu();
        SetCovering(SubMenuPanel || !shouldUseEngineAnimator);
    }

    public override void OpenAnimationFinished() => SetCovering(true);

    public override void HandleClose()
    {
        if (SubMenuPanel) MenuPanelController.CloseAllMenuPanels(AnimationMode.Instant);
        else base.HandleClose();
    }

    public override void CloseMenu(Action? endAction)
    {
        base.CloseMenu(endAction);
        SetCovering(false);
    }

    private void SetCovering(bool covers)
    {
        isCovering = covers;
        bool isCovered = false;
        foreach (MenuPanel panel in Enumerable.Reverse(UIHierarchyController.GetHierarchyElements<MenuPanel>()))
        {
            panel.Object.Alpha = isCovered ? 0 : 1;
            isCovered |= panel is CoveringMenuPanel { isCovering: true };
        }
    }
}
