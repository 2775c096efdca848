namespace Orvane.Game.Home.Scene.Status;

/// <summary>The bar with all that the player owns. Each entry opens a small menu below the bar.</summary>
public sealed class ResourcePanel : Component
{
    public SceneObject frame = null!;

    /// <summary>Where collected things fly to.</summary>
    public SceneObject ridudivIcon = null!, supplyIcon = null!, mineralIcon = null!, gasIcon = null!;

    /// <summary>The entry whose menu is open: 0 ridudiv, 1 crew, 2 minerals, 3 gas, 4 items, 5 supplies, 6 buildings; -1 for none.</summary>
    public int resourcesSubMenuSelection { get; private set; } = -1;

    /// <summary>Every bar on the screen reads its amounts anew.</summary>
    public static void UpdateAllResourcePanels() => Pending.Note();

    /// <summary>Opens an entry's menu, or closes it if it is open.</summary>
    public void ShowResourceSubMenu(int type)
    {
        Pending.Note();
        resourcesSubMenuSelection = resourcesSubMenuSelection == type ? -1 : type;
    }

    public void UpdateResourceSubMenu() => Pending.Note();

    public void CloseResourceSubMenu()
    {
        Pending.Note();
        resourcesSubMenuSelection = -1;
    }

    /// <summary>Shows or hides how many rooms may be built at once.</summary>
    public void ShowBuildPanel(bool show) => Pending.Note();

    /// <summary>Lets go, at once, of the touches beside the open menu.</summary>
    public void DeactivateInvisibleScreen() => Pending.Note();

    public void FadeInvisibleScreen() => Pending.Note();
    public void SetFrameSprite(SpriteDesign? sprite) => Pending.Note();
    public void SetFrameUIState(bool show) => Pending.Note();
}
