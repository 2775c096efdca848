using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Entities;

/// <summary>
/// A ship or something on it. It is a plain object: it lives and acts with or without a picture on the screen, and takes
/// nothing back from one.
/// </summary>
public abstract partial class GameEntity : IBattleEntity
{
    private EntityPicture? picture;

    /// <summary>The ship that it belongs to; a ship's own is itself.</summary>
    [Sync] public ShipEntity? shipEntity;

    /// <summary>The player may touch the thing in a battle.</summary>
    [NoSync] public bool touchAble;

    /// <summary>The player has selected it at home.</summary>
    [NoSync] public bool isSelected;

    /// <summary>The scale that its creator gave it; a picture that turns around starts from here.</summary>
    [NoSync] public Vector2 Scale = Vector2.One;

    /// <summary>What shows the entity; null when nobody looks, or when it was destroyed.</summary>
    public SceneObject? Object => Picture?.Object;

    public virtual GameEntityType GameEntityType => GameEntityType.Ship;

    /// <summary>The id of its record.</summary>
    [Sync] public virtual int Id { get; set; }

    [NoSync] public virtual double Width { get; set; }
    [NoSync] public virtual double Height { get; set; }

    /// <summary>Within its ship, whose middle is zero; a cell is 25 wide.</summary>
    [Sync] public virtual Vector2Double Position { get; set; }

    /// <summary>The user whose ship it is on; 0 for none.</summary>
    public int OwnerId => shipEntity?.OvShip?.UserId ?? 0;

    public virtual Vector2Double PositionInWorld => Position;
    public virtual Vector2Double LocalPosition => Position;

    /// <summary>Entities that are drawn in detail have a figure of their own kind.</summary>
    protected EntityPicture? Picture => picture.Exists() ? picture : null;

    int IBattleEntity.RoomId => GameEntityType == GameEntityType.Room ? Id : 0;
    int IBattleEntity.CharacterId => GameEntityType == GameEntityType.Character ? Id : 0;

    /// <summary>Makes an object the entity's picture. From there <see cref="EntityPicture.Of{T}"/> leads back.</summary>
    public void ShowOn(SceneObject item)
    {
        picture = item.GetOrAdd<EntityPicture>();
        picture.Entity = this;
    }

    /// <summary>What it does by itself as time passes, outside battles and with or without a picture.</summary>
    public virtual void Live(float seconds) { }

    /// <summary>The entity's picture has come into view.</summary>
    public virtual void Appear() { }

    /// <summary>The entity's picture is hidden for now.</summary>
    public virtual void Hide() { }

    /// <summary>The entity's picture has been taken away for good.</summary>
    public virtual void Vanish() { }

    protected float DistanceTo(Vector2Double point) => Vector2Double.RoundedDistance(Position, point);

    /// <summary>Puts its picture where it is.</summary>
    public void PlacePicture()
    {
        if (Picture is { } figure) figure.Box.Position = LocalPosition.ConvertToVector2() + new Vector2(figure.Aside, 0);
    }
}
