namespace Orvane.Game.Entities.Rooms;

/// <summary>A module in a room.</summary>
public class ModuleEntity : GameEntity
{
    public SceneObject? border, image, hpBarFrame, hpBar;
    public OvItem? Item;
    public RoomEntity? roomEntity;
    public bool selectable = true;
    public bool jobDone, visible;
    public AnimationObject? animationObject;
    public AnimationObjectNew? animationObjectNew;
    public OvAnimation? idleAnimation;

    public override GameEntityType GameEntityType => GameEntityType.Module;

    /// <summary>Puts the item into a slot of the room, counted from 0.</summary>
    public virtual void InitializeModule(OvItem item, RoomEntity room, int index) => Pending.Note();

    /// <summary>Hangs it from the ceiling when it is one that hangs.</summary>
    public void UpdateSpritePosition() => Pending.Note();

    public void PlayIdleAnimation() => Pending.Note();
}
