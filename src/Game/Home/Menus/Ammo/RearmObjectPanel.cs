namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>One kind of ammunition in the rearm menu, which fills it.</summary>
public sealed class RearmObjectPanel : Component
{
    public Text rearmTypeText = null!, rearmTypeCostText = null!;
    public Image rearmTypeBar = null!, rearmTypeCostIcon = null!;
    public Button rearmTypeRearmButton = null!;
}
