namespace Orvane.Game.Store.Visitors;

/// <summary>The arrow at the edge of the screen that leads to somebody who is out of sight.</summary>
public class DropshipIndicator : Component
{
    private static readonly PerRun<int[]> insets = new(() => new int[4]);

    public SceneObject icon = null!;

    /// <summary>What it leads to is in sight.</summary>
    public bool hidden;

    /// <summary>Runs on a touch.</summary>
    public Action? clickAction;

    /// <summary>How far the arrows keep from the edges: left, top, right and bottom.</summary>
    public static int[] ScreenInsets { get => insets.Value; set => insets.Value = value; }

    public void RotateTowardsTarget(Vector3 targetPosition) => Pending.Note();

    /// <summary>In degrees.</summary>
    public void RotateToAngle(float angle) => Pending.Note();

    public virtual void IndicatorClicked() => Pending.Note();
}
