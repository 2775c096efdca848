namespace Orvane.Game.Entities;

/// <summary>
/// Leads from a picture on the screen to the entity that it shows. What is on a ship lives with the ship; all others live as long
/// as they are shown.
/// </summary>
[NoSync]
public class EntityPicture : Component
{
    /// <summary>The picture has been in view since it was last hidden.</summary>
    private bool isKnown;

    public GameEntity? Entity { get; internal set; }

    /// <summary>How far it stands beside the entity's own place, so that two at one place are both seen.</summary>
    public float Aside { get; protected set; }

    /// <summary>The entity of that kind that the object shows, or null.</summary>
    public static T? Of<T>(SceneObject? item) where T : class => item?.Get<EntityPicture>()?.Entity as T;

    /// <summary>The picture has come into view.</summary>
    protected virtual void Appear() => Entity?.Appear();

    /// <summary>The picture is hidden for now.</summary>
    protected virtual void Hide() => Entity?.Hide();

    /// <summary>The picture has been taken away for good.</summary>
    protected virtual void Vanish() => Entity?.Vanish();

    protected override void OnDisable()
    {
        if (isKnown) Hide();
        isKnown = false;
    }

    protected override void OnDestroy() => Vanish();

    protected override void Update()
    {
        if (Entity is not { } entity) return;
        if (!isKnown)
        {
            isKnown = true;
            Appear();
        }
        if (entity.shipEntity == null || entity.shipEntity == entity) entity.Live(Stage.Clock.Delta);
    }
}
