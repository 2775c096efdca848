namespace Orvane.Game.Visuals.Background;

/// <summary>Moves a camera to a place when it is told to start.</summary>
public sealed class ZoomCameraIn : Component
{
    private const float Seconds = 2, Delay = 0.5f;

    /// <summary>Null for its own object.</summary>
    public SceneObject? targetTransform;
    public float x, y, z;

    public bool start;

    private bool hasStarted;

    protected override void Update()
    {
        if (hasStarted == start) return;
        hasStarted = start;
        if (!start) return;
        SceneObject camera = targetTransform ?? Object;
        float from = camera.Box.Depth;
        float way = z - camera.Box.WorldDepth;
        camera.MoveInWorld(new(x, y), Seconds).After(Delay);
        Stage.Tweens.Change(camera, Seconds, share => camera.Box.Depth = from + way * share).After(Delay);
    }
}
