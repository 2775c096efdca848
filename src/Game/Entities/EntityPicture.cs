namespace Orvane.Game.Entities;

/// <summary>
/// Leads from a picture on the screen to the entity that it shows. What is on a ship lives with the ship; all others live as long
/// as they are shown.
/// </summary>
public sealed class EntityPicture : Component
{
    /// <summary>The entity knows that it is in view.</summary>
    private bool isKnown;

    public GameEntity? Entity { get; internal set; }

    /// <summary>The entity of that kind that the object shows, or none.</summary>
    public static T? Of<T>(SceneObject? item) where T : class => item?.Get<EntityPicture>()?.Entity as T;

    protected override void OnDisable()
    {
        if (isKnown) Entity?.Hide();
        isKnown = false;
    }

    protected override void OnDestroy() => Entity?.Vanish();

    protected override void Update()
    {
        if (Entity is not { } entity) return;
        if (!isKnown)
        {
            isKnown = true;
            entity.Appear();
        }
        if (entity.shipEntity == null || entity.shipEntity == entity) entity.Live(Stage.Clock.Delta);
    }
}
