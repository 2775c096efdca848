/*
 * Draws one row of the crafting menu for a stack and hands its presses to the menu panel found
 * above it in the scene. Start follows the stack and redraws it through Fill, and follows the
 * menu's space to dim the build button. Awake adds the long press, which asks for a quantity where
 * a plain press makes one.
 */
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>Something that a room can make. A press has one made, a longer one asks how many.</summary>
public sealed class AmmoCraftingSelection : ListRow<OvItem>
{
    public Button buildButton = null!, infoButton = null!, deleteButton = null!;
    public Text nameText = null!, costText = null!, spaceText = null!, storedText = null!;
    public Image itemIcon = null!, costIcon = null!;

    private AmmoCraftingMenuPanel? ammoCraftingMenu => Object.GetAbove<AmmoCraftingMenuPanel>();

    public void BuildAmmo() => ammoCraftingMenu?.CraftItem(Record, 1);
    public void DeleteStoredAmmo() => ammoCraftingMenu?.DeleteItem(Record);
    public void ViewAmmoInfo() => ammoCraftingMenu?.ShowAmmoCraftingSelectionInfoPanel(Record);

    protected override void Fill(OvItem stack)
    {
        ItemDesign design = stack.ItemDesign!;
        itemIcon.SetPicture(stack.Skin?.Sprite ?? design.ImageSprite);
        nameText.Value = design.ItemDesignName;
        spaceText.Value = $"{design.ItemSpace}";
        storedText.Value = $"{stack.Quantity}";
        OvResourceGroup? price = RoomPrice.Of(design).Main;
        costText.Value = price?.quantity.ToWholeString() ?? "FREE".Translate();
        costIcon.ShowAny(price?.resourceType.Sign);
        deleteButton.Object.Active = stack.Quantity > 0;
    }

    protected override void Awake() =>
        SharedManager.Instance.SetEventTrigger(buildButton.Object, PointerMoment.Hold,
            _ =>
            {
                // The right to buy is asked at the moment of the hold, before the quantity panel
                // opens.
                if (FleetRights.Allow(HelmDeed.BuyAmmo)) ammoCraftingMenu?.ShowCraftingQuantityPanel(Record);
            });

    protected override void Start()
    {
        // SkinId is followed beside the record because wearing a skin changes it in place on a
        // stack.
        Follow(() => (Record, Record.SkinId), _ => Fill(Record));
        // Just a plain false dims the button: with no menu above, the answer is null and the alpha
        // stays 1.
        Follow(() => ammoCraftingMenu?.HasSpaceFor(Record) != false, hasSpace => buildButton.Object.Alpha = hasSpace ? 1 : 0.5f);
    }
}
