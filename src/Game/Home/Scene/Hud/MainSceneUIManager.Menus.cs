using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Inventory;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>How menus lie over the scene, and how it gets the player's input back.</summary>
public partial class MainSceneUIManager
{
    /// <summary>Opens a menu panel and gives up what was chosen.</summary>
    public T? Open<T>() where T : MenuPanel
    {
        T? panel = Panels.Open<T>();
        PutEverythingDown();
        return panel;
    }

    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel)
    {
        if (panel != null)
        {
            uiGreyScreen.LieBeneath(panel);
            if (menuEvent == UIMenuEvent.Closed) panel.MenuReturnedCallback();
        }
        if (isVisible)
        {
            ToggleUIGreyScreen(panel is not { disableUIBlocker: true });
            resourcePanel.CloseResourceSubMenu();
            resourcePanel.DeactivateInvisibleScreen();
            InventoryBar.Instance?.HideInventoryCompletely(MenuPanelController.ShouldHideInventory);
            return;
        }
        ToggleUIGreyScreen(false);
        InventoryBar.Instance?.HideInventoryCompletely(false);
        AllowMainSceneUpdate();
    }

    public void ToggleUIGreyScreen(bool show) => uiGreyScreen.Toggle(show);

    /// <summary>A menu or a visitor gives the scene back to the player.</summary>
    public void AllowMainSceneUpdate()
    {
        Home?.mouseDragging = false;
        Home?.ignorePanning = true;
        MenuPanelController.AllowMenuPanelOpening = true;
        mouseDragging = false;
        resourcePanel.DeactivateInvisibleScreen();
        selectionBlocker.Active = false;
        if (!MenuPanelController.IsMenuPanelOpen) ToggleUIGreyScreen(false);
        Home?.playerShipEntity?.HomeFigure?.SetInnerLayerState(true);
    }

    /// <summary>Lets the display move and hear of the pointer, or not.</summary>
    public void SetUIState(bool state)
    {
        uiContainer.Get<Animator>()?.Enabled = state;
        uiLayer.Interactable = state;
    }

    /// <summary>Shows or hides all that isn't a menu.</summary>
    public void SetNonMenuPanelUIState(bool show)
    {
        uiLayer.Interactable = uiLayer.AcceptsPointer = show;
        SharedManager.Instance.DoFadePanel(uiLayer, show ? 1 : 0, 0.5f, zeroHide: false);
    }

    /// <summary>Closes what lies over the scene: the resource menu, popups and panels.</summary>
    public void DeactivateAllMenus()
    {
        resourcePanel.FadeInvisibleScreen();
        resourcePanel.CloseResourceSubMenu();
        AlertController.CloseAllAlertPanels();
        MenuPanelController.CloseAllMenuPanels();
    }
    public void DisableCameraControls() => mouseDragging = true;

    public void HandleEscapeButtonPress() => AlertController.ShowQuitDialog();

    public bool LetGo()
    {
        bool holds = mouseAttached || selectedObject != null;
        if (holds) PutEverythingDown();
        return holds;
    }

    public virtual ServerLoadIcon? GetServerLoadIcon() => serverLoadIcon;

    /// <summary>Lets go of what is chosen or carried.</summary>
    public void PutEverythingDown()
    {
        if (mouseAttached) hand.Cancel();
        else Deselect();
    }
}
