namespace Orvane.Game.Entities;

/// <summary>Leads from a picture on the screen to the entity that it shows.</summary>
public sealed class EntityPicture : Component
{
    public GameEntity? Entity { get; internal set; }

    /// <summary>The entity of that kind that the object shows, or none.</summary>
    public static T? Of<T>(SceneObject? item) where T : class => item?.Get<EntityPicture>()?.Entity as T;
}
