/*
 * Asks before it buys: a click opens a dialog titled with the set's name, and agreeing hands the
 * set to the till. Without a skin or set nothing happens.
 */
namespace Orvane.Game.Home.Menus.Skins;

/// <summary>Buys the set of the chosen look.</summary>
public sealed partial class SkinPage
{
    public Button purchaseSkinButton = null!;
    public SkinPrice purchaseSkinCostPanel = null!;

    private SkinSetTill Till => Object.Get<SkinSetTill>()!;

    public void PurchaseSkinClicked()
    {
        if (selectedSkin?.SkinSet is not { } set) return;
        SoundManager.Click();
        AlertController.ShowOptionPanel(set.SkinSetName ?? "", "Are you sure you want to purchase this Skin Set?".Translate(),
            () => Till.PurchaseSkin(set), sprite: set.Sprite);
    }
}
