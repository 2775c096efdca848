/*
 * Runs the button that buys a set of skins, or leads to its room once it is owned. Show stores the
 * skin, and Start redraws the button when the skin, its ownership or the till changes. A click is
 * answered by the first case that fits: an owned set, unmet requirements, a set without a cost,
 * and last a question about the price. The purchase itself is left to a SkinSetTill, which has to
 * be somewhere above this object.
 */
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Menus.Skins;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules;

namespace Orvane.Game.Cosmetics.PlayerSkins;

/// <summary>
/// The button that buys a set of skins. Rooms are dressed for good, and the button then leads to the room; stickers can be had again and
/// again.
/// </summary>
public sealed class SkinOffer : Component
{
    public SkinPrice price = null!;
    public Text stateText = null!;

    /// <summary>
    /// Null until Show is called; drawing and clicking do nothing until then.
    /// </summary>
    private Skin? offered;

    private SkinSetTill Till => Object.GetAbove<SkinSetTill>()!;
    /// <summary>
    /// Stickers never count as owned here, which keeps their price and purchase open after the
    /// first one.
    /// </summary>
    private bool IsOwned => offered is { SkinType: not SkinType.Sticker } && My.User.HasUnlockedSkin(offered.SkinSetId);

    /// <summary>A room aboard that can wear it.</summary>
    private RoomEntity? Wearer => offered is not { SkinType: SkinType.RoomSkin } skin ? null
        : MainSceneController.Instance?.playerShipEntity?.roomEntities.Find(room =>
            room.Room is { IsPlaced: true } && room.RoomDesign?.RootRoomDesignId == skin.RootId);

    public void Show(Skin skin)
    {
        offered = skin;
        ShowPrice();
    }

    /// <summary>
    /// The purse is followed as well, so the price is shown anew when the player's means change.
    /// </summary>
    protected override void Start() => Follow(() => (offered, IsOwned, Till.IsBusy, Till.Purse), _ => ShowPrice(), 0.2f);

    private void ShowPrice()
    {
        if (offered?.SkinSet is not { } set) return;
        // The price and the state text take turns. An owned set reads "Owned" even if it has a
        // cost, and "Free" is seen only for an empty cost.
        bool hasPrice = !IsOwned && set.Cost.Count > 0;
        Object.Get<Button>()!.Interactable = !Till.IsBusy;
        price.Object.Active = hasPrice;
        stateText.Object.Active = !hasPrice;
        stateText.Value = (IsOwned ? "Owned" : "Free").Translate();
        if (hasPrice) price.Show(set);
    }

    private void BuyButtonClicked()
    {
        if (offered?.SkinSet is not { } set) return;
        SoundManager.Click();
        // Comes before the requirements, so that an owned set still leads to its room when they
        // are no longer met.
        if (IsOwned)
        {
            LeadToWearer(set);
            return;
        }
        if (!set.IsFor(ExpressionHelper.EvaluateForPlayer))
        {
            AlertController.ShowAlert(set.SkinSetName ?? "", RequirementsHelper.GetUnsatisfiedRequirementsString(set.RequirementSets));
            return;
        }
        // The menu may be closed while the player thinks.
        SkinSetTill till = Till;
        // An empty cost doesn't match the pattern, and such a set is bought without a question.
        // Otherwise the first entry is split off, as the question words its quantity and name
        // separately.
        if (set.Cost is not [var first, .. var rest])
        {
            till.PurchaseSkin(set);
            return;
        }
        // With costs A, B and C this gives " + B + C", to follow the name of A; with a single cost
        // it is empty.
        string others = string.Concat(rest.Select(static entry => $" + {entry.GetCountedName()}"));
        AlertController.ShowOptionPanel(set.SkinSetName ?? "", "Are you sure you want to purchase {0} for {1} {2}?"
            .Translate($"<color=lime>{set.SkinSetName}</color>", first.quantity, $"<color=yellow>{first.GetRewardName()}{others}</color>")
            + MerchantDeal.Hint(new(CurrencyType.Skin, 1, set.SkinSetId)), () => till.PurchaseSkin(set), sprite: set.Sprite);
    }

    private void LeadToWearer(SkinSet set)
    {
        // Wearer finds a room only for room skins, and only if a placed room shares the skin's
        // root design. Without one, the alert names the room to look for; offered isn't null here,
        // since BuyButtonClicked has checked it.
        if (Wearer is { } room) RoomMenuPanel.Open(room)?.OpenSkinsPanel(set.SkinSetId);
        else AlertController.ShowAlert(set.SkinSetName ?? "", "It waits for its room, in that room's profile under \"Skins\": {0}.".Translate(
            RoomManager.Instance.GetRoomDesignById(offered!.RootId)?.RoomName ?? ""));
    }
}
