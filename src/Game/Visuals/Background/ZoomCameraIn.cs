/*
 * Moves the target to x, y and depth z over 2 seconds, after half a second, each time Update sees
 * start turn true.
 */
namespace Orvane.Game.Visuals.Background;

/// <summary>Moves a camera to a place when it is told to start.</summary>
public sealed class ZoomCameraIn : Component
{
    private const float Seconds = 2, Delay = 0.5f;

    public SceneObject targetTransform = null!;
    public float x, y, z;

    public bool start;

    private bool hasStarted;

    protected override void Update()
    {
        if (hasStarted == start) return;
        hasStarted = start;
        if (!start) return;
        // The way is measured in world depth but added to the local one: local 10, world 30 and z
        // 50 give 20, so it ends at local 30.
        float from = targetTransform.Box.Depth, way = z - targetTransform.Box.WorldDepth;
        targetTransform.MoveInWorld(new(x, y), Seconds).After(Delay);
        Stage.Tweens.Change(targetTransform, Seconds, share => targetTransform.Box.Depth = from + way * share).After(Delay);
    }
}
