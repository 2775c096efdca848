/*
 * Presents one reward of the tournament shop and reports the player's decision through
 * purchaseAction or cancelAction. ShowMenu parses the reward and its price from the design's
 * strings, keeps the price up to date, and then picks one of two layouts: itemPanel for items,
 * entityPanel for everything else. Within entityPanel, rooms and crew are built into
 * entityContainer and other rewards use entityPicture. The menu itself buys nothing, so whoever
 * opens it must set the actions.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Rooms;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Store.Offers;

/// <summary>Shows a prize of the tournament's shop closely, and asks before it is bought.</summary>
public sealed class DoveStoreItemPurchaseMenuPanel : MenuPanel<RewardDesign>
{
    private const float FigureScale = 3;

    /// <summary>
    /// Either may stay null, in which case its button only closes the menu.
    /// </summary>
    public Action? purchaseAction, cancelAction;

    public ItemCard itemPanel = null!;
    public SceneObject entityPanel = null!, entityContainer = null!;
    public Text entityDescriptionText = null!, costText = null!;
    public Image costIcon = null!, entityPicture = null!;
    public Button infoButton = null!;

    private Action? infoButtonAction;

    protected override RewardDesign Sample =>
        RewardManager.Instance.GetRewardDesignList().Find(static design => design.RewardType == RewardType.Tournament)!;

    public override void ShowMenu()
    {
        base.ShowMenu();
        // Only the first reward in the string is shown, and an empty result leaves null, which
        // ends in the default case below.
        OvResourceGroup? reward = OvResourceGroup.ParseRewardStrings(Subject.ArgumentString).FirstOrDefault();
        titleText!.Value = Subject.RewardName;
        costIcon.SetPicture(OvResourceGroup.ParseRewardStrings(Subject.PriceString).FirstOrDefault()?.GetSpriteForReward());
        // A membership and its discount may end while the player looks.
        Follow(() => (Subject.OwnPriceText, CanPay: My.User.Points >= Subject.OwnPrice), now =>
        {
            costText.Value = now.OwnPriceText;
            costText.Color = PriceColor.Of(now.CanPay);
        });
        // Both layouts are switched off first, and the branch chosen below turns on just the one
        // it needs.
        itemPanel.Object.Active = entityPanel.Active = false;
        switch (reward?.resourceType)
        {
            // The type alone isn't enough: an item, room or crew member whose design can't be
            // found falls through to the default and is shown as a picture.
            case CurrencyType.Item when ItemManager.Instance.GetItemDesignByID(reward.resourceId) is { } item:
                DisplayItemPurchasePanel(item, reward.quantity);
                break;
            case CurrencyType.Room when RoomManager.Instance.GetRoomDesignById(reward.resourceId) is { } room:
                DisplayRoomPurchasePanel(room);
                break;
            case CurrencyType.Character when CharacterManager.Instance.GetCharacterDesignByID(reward.resourceId) is { } member:
                DisplayCrewPurchasePanel(member);
                break;
            default:
                ShowPicture(reward);
                break;
        }
    }

    private void DisplayItemPurchasePanel(ItemDesign item, int quantity)
    {
        itemPanel.Object.Active = true;
        // Replaces the reward's name set in ShowMenu. Three of an item called Bolt read "Bolt x3",
        // a single one just "Bolt".
        titleText!.Value = quantity > 1 ? $"{item.ItemDesignName} x{quantity}" : item.ItemDesignName;
        titleText.Color = item.Rarity.RarityColor();
        itemPanel.Show(item);
    }

    private void DisplayRoomPurchasePanel(RoomDesign room)
    {
        // ShowEntity turns the panel on and sets its texts, and the room is then placed into the
        // container inside it.
        ShowEntity(room.RoomName, room.RoomDescription, () => RoomInfoPopupPanel.Open(room));
        RoomManager.Instance.CreateRoomTemplate(room, My.Ship, isUI: true).PlaceIn(entityContainer);
    }

    private void DisplayCrewPurchasePanel(CharacterDesign member)
    {
        ShowEntity(member.CharacterDesignName, CrewTolls.Hire(My.Ship).Below(member.CharacterDesignDescription),
            () => CharacterInfoPopupPanel.Open(member));
        CrewCards.CreateFigure(entityContainer, CrewCards.Beginner(member)).Figure!.Box.Scale = new(FigureScale);
    }

    /// <summary>Ridudiv and the like have no card of their own.</summary>
    private void ShowPicture(OvResourceGroup? reward)
    {
        // Passing null for info hides the info button, since there is no card to open.
        ShowEntity(Subject.RewardName, Subject.RewardDescription, info: null);
        entityPicture.ShowAny(reward?.GetProfileSpriteForReward());
    }

    private void ShowEntity(string name, string description, Action? info)
    {
        infoButton.Object.Active = info != null;
        entityPanel.Active = true;
        titleText!.Value = name;
        entityDescriptionText.Value = description;
        // Kept for InfoButtonClicked, and overwritten on each call so that the button can't open
        // the card of an earlier subject.
        infoButtonAction = info;
    }

    private void PurchaseButtonClicked() => RunAndClose(purchaseAction);
    private void CancelButtonClicked() => RunAndClose(cancelAction);

    private void InfoButtonClicked() => infoButtonAction?.Invoke();

    private void RunAndClose(Action? action)
    {
        SoundManager.Click();
        // The action runs while the menu is still open, and the menu closes afterwards whatever
        // the action did.
        action?.Invoke();
        CloseMenu();
    }
}
