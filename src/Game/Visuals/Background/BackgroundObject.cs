namespace Orvane.Game.Visuals.Background;

/// <summary>A piece of the sky that drifts by, comes back to its pool and drifts by again.</summary>
public sealed class BackgroundObject : Component
{
    private static readonly PerRun<List<SceneObject>> pool = new(() => []);

    public bool inUse;

    /// <summary>Those of the current home scene, which fills the list.</summary>
    public static List<SceneObject> backgroundObjects => pool.Value;

    /// <summary>None when all are on their way.</summary>
    public static SceneObject? GetAvailableBackgroundObject() =>
        backgroundObjects.Find(item => item.Get<BackgroundObject>() is { inUse: false });

    public void DestroySelf()
    {
        inUse = false;
        Object.Active = false;
    }
}
