namespace Orvane.Game.Home.Scene.Hud;

/// <summary>What the buttons of the resource bar and of its small menu do.</summary>
public partial class MainSceneUIManager
{
    public void ShowResourceSubMenu(int type)
    {
        resourcePanel.ShowResourceSubMenu(type);
        PutEverythingDown();
    }

    /// <summary>Leads to where the player gets more of it.</summary>
    public void ResourceSubMenuButtonClicked()
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        int chosen = resourcePanel.resourcesSubMenuSelection;
        resourcePanel.CloseResourceSubMenu();
        resourcePanel.DeactivateInvisibleScreen();
        switch (chosen)
        {
            case 0: OpenBankMenu(); break;
            case 1 or 6: ShopButtonClicked(); break;
            case 4: ChatButtonClicked(); break;
            default: Pending.Tell(); break;
        }
    }

    public void ResourceSubMenuCollectButtonClicked() => Pending.Tell();
    public void ResourceSubMenuCollectRidudivButtonClicked() => Pending.Tell();
}
