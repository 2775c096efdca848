namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>How many of something the ship shall always have.</summary>
public sealed class AmmoCraftingTargetQueueItem : Component
{
    public Image icon = null!;
    public Text quantityText = null!;
    public Action? clickAction;

    public void ButtonClicked()
    {
        SoundManager.Click();
        clickAction?.Invoke();
    }
}
