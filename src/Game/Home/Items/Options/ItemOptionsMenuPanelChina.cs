using Orvane.Game.Home.Items.Use;
using Orvane.Game.Settings.Account;
using Orvane.Game.Store.Shop;

namespace Orvane.Game.Home.Items.Options;

/// <summary>
/// The regional edition's options for an item that is part of a reward.
/// The player doesn't have it yet, so nothing of theirs is counted.
/// </summary>
public sealed partial class ItemOptionsMenuPanelChina : ItemOptionsMenuPanel
{
    private static readonly ItemUse plain = new();

    protected override bool IsOwned => Item.ItemId != 0;
    protected override bool CanEquip => false;
    protected override bool CanDonate => false;

    protected override bool CanUse => Design.ItemSubType switch
    {
        ItemSubType.None or ItemSubType.Artifact => false,
        ItemSubType.Immunity => My.User.CooldownExpiryDate < My.Now,
        ItemSubType.Skin or ItemSubType.Sticker => Item.QuantityAvailable > 0 && HasPaintShop,
        _ => true,
    };

    public override void ShowSellMenu() => SupportDesk.KnowsPlayer();

    public override void GiftButtonClicked() { }
    public override void RecycleButtonClicked() { }
    public override void OpenShipyard() => ShipShopMenuPanel.Open(Design);

    /// <summary>Skins are paint here, and what hurries a work is used like anything else.</summary>
    protected override ItemUse UseOf(ItemDesign design) => design.ItemSubType switch
    {
        ItemSubType.Skin => ItemUses.Of(ItemSubType.Sticker),
        ItemSubType.ShipSkin or ItemSubType.BoostGauge or ItemSubType.RoomSpeedUp or ItemSubType.ResearchSpeedUp => plain,
        ItemSubType.Immunity => ItemUses.Of(design.ItemSubType) with { WhyNot = null },
        _ => ItemUses.Of(design.ItemSubType),
    };
}
