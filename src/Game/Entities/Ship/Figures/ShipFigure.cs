using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Entities.Ship.Figures;

/// <summary>What a ship looks like, with all that is aboard. All its layers lie on its middle.</summary>
public partial class ShipFigure : EntityPicture
{
    public SceneObject? shipInterior, shipExterior, shipShield;
    public SceneObject? gridLayer, roomLayer, frameLayer, overlayLayer, characterLayer;
    public SceneObject? exteriorWeaponsLayer, thrusterLayer, particleLayer, templateLayer;

    /// <summary>Takes the touches on the ship.</summary>
    public SceneObject? clickDetector;

    /// <summary>Holds all that is inside, so that the player can touch it or not.</summary>
    public SceneObject? innerLayer;

    /// <summary>Holds the <see cref="BatchingContainer"/>.</summary>
    public SceneObject? batchingContainer;

    public ShipEntity Ship => (ShipEntity)Entity!;

    public ShipPaint Paint { get; } = new();

    private OvShip? Record => Ship.OvShip;

    /// <summary>Shows the ship with its hull open or closed; it can grow into its size.</summary>
    public virtual void ShowShip(bool showExterior, bool animateScale, float scaleTime)
    {
        shipExterior?.Active = showExterior;
        exteriorWeaponsLayer?.Active = showExterior;
        UpdateAllRoomExteriorSkins(Record?.SkinItemDesign?.LogoSprite);
        if (animateScale) GrowIn(scaleTime);
        ActivateAllCrews();
        ActivateAllModules();
    }

    /// <summary>Shows cells that were built anew.</summary>
    public void ShowGrids(GridMap map, bool withBorders)
    {
        if (!gridLayer.Exists()) return;
        SharedManager.Instance.DestroyAllChildObjects(gridLayer);
        if (withBorders) GridOutline.Draw(map, gridLayer);
        gridLayer.Active = true;
    }

    /// <summary>The car of a shaft moves behind the crew.</summary>
    public void ShowLift(RoomEntity lift, SpriteDesign? look, int number, float opacity)
    {
        if (!roomLayer.Exists()) return;
        Image car = roomLayer.AddPicture($"{Object.Name}LiftContainer{number}", look, "LiftContainer");
        car.Material = Paint.Hull;
        car.Color = Color.White with { A = opacity };
        lift.ShowOn(car.Object);
    }

    public void Flip()
    {
        shipInterior?.Get<Image>()?.FlipX = true;
        if (shipExterior.Exists()) shipExterior.Box.Scale = new(-1, 1);
        foreach (CharacterEntity member in Ship.characterEntities) member.SwitchFacing(true);
        foreach (RoomEntity room in Ship.roomEntities) room.Figure?.FlipOnShip();
    }

    public void ActivateAllCrews()
    {
        foreach (CharacterEntity member in Ship.characterEntities) member.Figure?.container?.Active = true;
    }

    public void ActivateAllModules()
    {
        foreach (RoomEntity room in Ship.roomEntities) room.ActivateAllModules();
    }

    /// <summary>Pictures further left cover those to their right.</summary>
    public void SortRoomsSiblingOrder()
    {
        foreach (RoomEntity room in Ship.roomEntities.Where(room => room.Room != null).OrderByDescending(room => room.Room!.Column))
            room.Figure?.exterior?.BringToFront();
    }

    /// <summary>Moves the bars and marks of the crew into shared layers, and keeps them in place there each frame.</summary>
    public void MoveObjectsToWorldTransform()
    {
        if (batchingContainer?.Get<BatchingContainer>() is not { } layers) return;
        foreach (CharacterEntity member in Ship.characterEntities)
            if (member is { IsUI: false, Figure: { hasMovedToWorld: false } figure }) figure.MoveToWorldContainer(layers);
    }

    public void UpdateWorldObjects()
    {
        foreach (CharacterEntity member in Ship.characterEntities)
            if (member is { IsUI: false, Figure: { hasMovedToWorld: true } figure }) figure.UpdateWorldObjectsPosition();
    }

    protected void GrowIn(float seconds)
    {
        Vector2 size = Box.Scale;
        Box.Scale = default;
        Object.Grow(size, seconds);
    }
}
