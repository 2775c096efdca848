namespace Orvane.Game.Entities;

/// <summary>
/// A ship or something on it. It is a plain object: it lives and acts with or without a picture on the screen, and takes
/// nothing back from one.
/// </summary>
public abstract class GameEntity : IBattleEntity
{
    private EntityPicture? picture;

    /// <summary>What shows the entity; none when nobody looks, or when it was destroyed.</summary>
    public SceneObject? Object => picture.Exists() ? picture.Object : null;

    public GameEntityType GameEntityType { get; set; }
    public virtual int Id => 0;

    int IBattleEntity.RoomId => GameEntityType == GameEntityType.Room ? Id : 0;
    int IBattleEntity.CharacterId => GameEntityType == GameEntityType.Character ? Id : 0;

    /// <summary>Makes an object the entity's picture. From it, <see cref="EntityPicture.Of{T}"/> leads back here.</summary>
    public void ShowOn(SceneObject item)
    {
        picture = item.GetOrAdd<EntityPicture>();
        picture.Entity = this;
    }
}
