using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Building;

/// <summary>The room has found its place: now it is paid and built.</summary>
public sealed partial class RoomPurchase
{
    private static bool IsMission => My.User.UserType == UserType.Mission;

    public static RoomPrice PriceOf(RoomDesign design) => IsMission ? default : RoomPrice.Of(design);

    public void ConfirmBuildRoom(RoomDesign roomDesign, Grid grid)
    {
        RoomPrice price = PriceOf(roomDesign);
        bool isAtHand = price.IsAtHand;
        Builders.WhenFree(this, price, () => BuildNewRoom(roomDesign, grid, price, offersNext: isAtHand));
    }

    private void BuildNewRoom(RoomDesign design, Grid cell, RoomPrice price, bool offersNext)
    {
        DoBuildNewRoom(design, cell, price);
        RoomMainEntity? room = null;
        room = RoomManager.Instance.BuildNewRoom(Ship, design.RoomDesignId, cell.row, cell.column,
            Display.RoomInputEvent, built => BuildNewRoomComplete(built, room));
        // Of small rooms nobody wants only one.
        if (offersNext && design.IsSingleGrid && (IsMission || HasMore(design)) && RoomSites.BestFor(My.Ship, design) != null)
            BuyRoom(design);
        else Display.RoomSelected(room);
    }

    private static void DoBuildNewRoom(RoomDesign design, Grid cell, RoomPrice price)
    {
        price.Take();
        Display.selectionBlocker.Active = false;
        SoundManager.Instance.PlaySoundAt("constructionComplete.ogg", Ship.InWorld(cell.LocalPosition.ConvertToVector2()));
        if (TipFor(design) is { } tip) TutorialManager.Instance.ShowTip(tip);
    }

    private static TutorialTip? TipFor(RoomDesign design) => design switch
    {
        { CategoryType: CategoryType.Superweapon } => TutorialTip.FactionWeapon,
        { RoomType: RoomType.Shield } => TutorialTip.Shield,
        { RoomType: RoomType.Missile } => TutorialTip.Missile,
        { RoomType: RoomType.Teleport } => TutorialTip.Teleport,
        { RoomType: RoomType.Gas } => TutorialTip.Gas,
        { RoomType: RoomType.Command } => TutorialTip.Command,
        { RoomType: RoomType.Research } => TutorialTip.Research,
        { RoomType: RoomType.Wall } => TutorialTip.Wall,
        { RoomType: RoomType.Training } => TutorialTip.Gym,
        _ => null,
    };

    private static void BuildNewRoomComplete(Outcome built, RoomMainEntity? room)
    {
        if (!built.Succeeded) SimpleManager.ReloadAfter(built);
        else if (room?.Room is { } record) RoomWorksite.RemindOfRoom(record);
    }

    private static bool HasMore(RoomDesign design) =>
        RoomManager.Instance.GetValidRoomDesignPurchaseByRootRoomDesignIdForShipLevel(design.RoomDesignId, Ship.OvShip!) is { } offer
        && PurchaseLimits.AllowRoom(Ship.OvShip!, design, offer.TotalQuantity);
}
