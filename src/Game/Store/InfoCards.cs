/*
 * Opens whatever explains a thing to the player, chosen by its type. The overload with a type and
 * an id does the work: the sale variant translates its type first, and the variants for a resource
 * group unpack it after a null check. Items, characters and rooms get a panel, while Ridudiv,
 * reward points and researches get an alert. A type without a case, or an id without a design,
 * shows nothing.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.SeasonPass;

namespace Orvane.Game.Store;

/// <summary>What a thing is: its card or a message.</summary>
public static class InfoCards
{
    public static void ShowInformationOfObjectTypeSale(SaleType type, int id)
    {
        // Bonus leads to the Ridudiv alert, which makes no use of the id. Kinds of sale without a
        // counterpart stay null and open nothing.
        CurrencyType? currency = type switch
        {
            SaleType.Character => CurrencyType.Character,
            SaleType.Bonus => CurrencyType.Ridudiv,
            SaleType.Room => CurrencyType.Room,
            SaleType.Item => CurrencyType.Item,
            _ => null,
        };
        if (currency != null) ShowInformationOfObjectTypeCurrency(currency.Value, id);
    }

    public static void ShowInformationOfObjectTypeCurrency(CurrencyType type, int id)
    {
        switch (type)
        {
            // Gas and minerals are explained by item designs with fixed ids, so the caller's id is
            // ignored.
            case CurrencyType.Gas: ShowItem(OvResourceGroup.GasItemDesignId); break;
            case CurrencyType.Mineral: ShowItem(OvResourceGroup.MineralItemDesignId); break;
            case CurrencyType.Item: ShowItem(id); break;
            case CurrencyType.Ridudiv:
                AlertController.ShowAlert("Ridudiv".Translate(), "A currency used for trading in-game.".Translate());
                break;
            case CurrencyType.Points or CurrencyType.PurchasePoints:
                AlertController.ShowAlert("Reward Points".Translate(),
                    "A special currency obtained from tournament and promotion purchases.".Translate());
                break;
            // The lookup is part of the case: when it finds no design, the case doesn't match and
            // the switch ends silently, since there is no default.
            case CurrencyType.Character when CharacterManager.Instance.GetCharacterDesignByID(id) is { } design:
                CharacterInfoPopupPanel.Open(design);
                break;
            case CurrencyType.Room when RoomManager.Instance.GetRoomDesignById(id) is { } design:
                RoomInfoPopupPanel.Open(design);
                break;
            case CurrencyType.Research when ResearchManager.Instance.GetResearchDesignById(id) is { } design:
                AlertController.ShowAlert(new($"{"Research".Translate()} - {design.ResearchName}", design.ResearchDescription,
                    Sprite: SpriteManager.Instance.GetSpriteById(design.ImageSpriteId)));
                break;
        }

        static void ShowItem(int designId) => ShowItemInfoPanel(ItemManager.Instance.GetItemDesignByID(designId));
    }

    public static void ShowInformationOfObjectTypeCurrency(OvResourceGroup? entry)
    {
        if (entry != null) ShowInformationOfObjectTypeCurrency(entry.resourceType, entry.resourceId);
    }

    /// <summary>The card of a reward or cost. A research has none.</summary>
    public static void ShowInfoPanel(OvResourceGroup? reward)
    {
        // Research is held back here because the overload called next would show it as an alert. A
        // null reward fails the pattern too.
        if (reward is { resourceType: not CurrencyType.Research }) ShowInformationOfObjectTypeCurrency(reward);
    }

    /// <summary>The card of an item, with a button when there is an action.</summary>
    public static void ShowItemInfoPanel(ItemDesign? itemDesign, Action? buttonAction = null, string actionButtonText = "")
    {
        if (itemDesign != null) BPItemInfoPanel.Open(itemDesign)?.SetActionButton(buttonAction, actionButtonText, "");
    }
}
