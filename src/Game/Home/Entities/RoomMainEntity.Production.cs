using Orvane.Game.Entities;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Entities;

/// <summary>What the room makes by itself. It waits above the room until the player takes it; the bridge can take all at once.</summary>
public partial class RoomMainEntity
{
    private const float BridgeSeconds = 3, FloorHeight = 2;
    private const string Plate = nameof(Plate);

    /// <summary>The place of pickups in their layer, above all else that rooms have there.</summary>
    private const int PickupOrder = 5;

    private bool isProducing, isLookingForPickups;
    private float untilProduct, untilSearch;

    /// <summary>What waits to be collected; it may be seen as <see cref="resourceObject"/>.</summary>
    public ItemMainEntity? Pickup { get; private set; }

    public SceneObject? resourceObject;

    public void StopResourceGeneration() => isProducing = false;

    private void StartResourceGeneration()
    {
        if (IsAtHome)
        {
            isProducing = true;
            untilProduct = 0;
        }
    }

    private void StartBridgeResourceCheck()
    {
        isLookingForPickups = IsAtHome;
        untilSearch = 0;
    }

    private void ResourceGeneration(float seconds)
    {
        if (!isProducing) return;
        if (Room is not { RoomStatus: RoomStatus.Normal } || RoomDesign == null)
        {
            isProducing = false;
            return;
        }
        if (isSelected) return;
        untilProduct -= seconds;
        if (untilProduct > 0) return;
        OfferWhatWaits();
    }

    /// <summary>
    /// Looks after the room's work. That happens now and then, and before everything is collected: the server counts to the second.
    /// </summary>
    public void CatchUp()
    {
        CountDown();
        EndResearch();
        OfferWhatWaits();
    }

    private void OfferWhatWaits()
    {
        if (!isProducing || Room is not { RoomStatus: RoomStatus.Normal } room || RoomDesign is not { } design) return;
        untilProduct = CheckSeconds;
        // A fleet's printer has something for each member, a ship's own only for its captain.
        if (design.RoomType == RoomType.Printer && shipEntity?.OvShip != My.ShipIfAny)
        {
            CheckPrint();
            return;
        }
        int amount = Production.Waiting(room, My.Now);
        if (amount > 0 && Pickup == null) OfferProduct(design);
        Pickup?.Quantity = amount;
    }

    private void OfferProduct(RoomDesign design)
    {
        OfferPickup(new ResourceItemMainEntity { type = design.ManufactureType, maximum = design.ManufactureCapacity },
            $"{design.RoomName} - ResourceItem", design.ManufactureType switch
            {
                ItemType.Mineral => "Mineral_2_Blue",
                ItemType.Gas => "gasCollectIcon",
                ItemType.Ridudiv => "iconCash",
                _ => "SupplyItem_Icon",
            });
        if (resourceObject is not { } picture) return;
        picture.AddPicture(Plate, SpriteManager.GetSpriteByKey("pickupPlate"), "RoomOuter", PickupOrder - 1);
        if (design.ManufactureType != ItemType.Mineral) return;
        TutorialObject lesson = picture.GetOrAdd<TutorialObject>();
        lesson.tutorialSteps = [TutorialStep.CollectMineral];
        lesson.des1 = ["SELECT the mineral to collect it."];
        lesson.types = [TutorialType.Tap];
    }

    /// <summary>Shows a sign above the bridge as soon as anything waits elsewhere, for captains who know how to take it all.</summary>
    private void BridgeResourceChecker(float seconds)
    {
        if (!isLookingForPickups || isSelected) return;
        if (Room is not { RoomStatus: RoomStatus.Normal } room)
        {
            isLookingForPickups = false;
            return;
        }
        if (Pickup != null) return;
        untilSearch -= seconds;
        if (untilSearch > 0) return;
        untilSearch = BridgeSeconds;
        if (ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.CollectAll) != null
            && shipEntity!.roomEntities.Exists(other => other is RoomMainEntity { Pickup.Quantity: > 0 } && other != this))
            OfferPickup(new ResourceItemMainEntity { maximum = 1, Quantity = 1 }, $"{room.RoomName}CollectAllItem", "All_itemCrate");
    }

    private void OfferPickup(ItemMainEntity item, string name, string spriteKey)
    {
        item.sourceRoom = this;
        Pickup = item;
        if (shipEntity?.Figure?.characterLayer is not { } layer || !layer.Exists()) return;
        Image picture = layer.AddPicture(name, SpriteManager.GetSpriteByKey(spriteKey), "RoomOuter", PickupOrder);
        picture.Box.Position = PlaceOf(picture.Box);
        picture.BlocksPointer = true;
        picture.Object.Add<Button>().Click = () => item.CollectResources();
        item.ShowOn(picture.Object);
        resourceObject = picture.Object;
    }

    /// <summary>The room stands somewhere else now.</summary>
    public void PlacePickup()
    {
        if (!resourceObject.Exists() || shipEntity?.Figure?.characterLayer is not { } layer) return;
        if (resourceObject.Parent != layer) resourceObject.MoveTo(layer);
        resourceObject.Box.Position = PlaceOf(resourceObject.Box);
    }

    internal override bool IsBlocked(int place) => place == 0 && Pickup != null;

    /// <summary>Pickups lie in the lower left corner of the room, large ones on its floor.</summary>
    private Vector2 PlaceOf(Box pickup) => LocalPosition.ConvertToVector2()
        + new Vector2((float)(Grid.GRID_WIDTH / 1.5 - Width / 2),
            (float)Math.Max(Grid.GRID_WIDTH / 2.5, pickup.Size.Y / 2 + FloorHeight) - (float)Height / 2);

    /// <summary>The player may click anywhere on the room, and needn't hit the small picture.</summary>
    public void CollectWhatWaits()
    {
        CatchUp();
        Pickup?.CollectResources();
    }

    /// <summary>Takes away the waiting pickup, which goes its own way from now on.</summary>
    private ItemMainEntity? TakePickup()
    {
        ItemMainEntity? taken = Pickup;
        Pickup = null;
        resourceObject = null;
        return taken;
    }
}
