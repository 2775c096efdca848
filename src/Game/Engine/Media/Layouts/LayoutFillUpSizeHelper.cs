using System.Collections;

namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>
/// Pads one layout so that together with another one it fills an object. When there is no room left, the other one gives way.
/// </summary>
public sealed class LayoutFillUpSizeHelper : Component
{
    public SceneObject targetFillUpRect = null!;

    /// <summary>A layout whose things have the room beside them filled up.</summary>
    public IPadded targetFillUpRectLayoutGroup = null!;

    public LayoutFillUpSizeDirection direction;
    public int offset;

    private IPadded? targetLayoutGroup;
    private Insets _originTargetFillUpOffsetPadding;
    private Routine? _scheduleToRefreshRoutine;

    /// <summary>The layout that gets the padding.</summary>
    public IPadded? TargetLayoutGroup
    {
        get => targetLayoutGroup;
        set
        {
            targetLayoutGroup = value;
            if (IsRunning) Refresh();
        }
    }

    /// <summary>Fills up anew, in the next frame.</summary>
    public void Refresh()
    {
        _scheduleToRefreshRoutine?.Stop();
        _scheduleToRefreshRoutine = Run(FillUp());
    }

    protected override void Awake() => _originTargetFillUpOffsetPadding = targetFillUpRectLayoutGroup.Padding;

    private IEnumerator FillUp()
    {
        yield return null;
        if (targetLayoutGroup is not { } filled) yield break;
        targetFillUpRectLayoutGroup.Padding = _originTargetFillUpOffsetPadding;
        filled.Padding = default;
        LayoutPass.Run(targetFillUpRect);
        Vector2 taken = ((Component)targetFillUpRectLayoutGroup).Object.Children.Where(child => child.Active)
            .Aggregate(Vector2.Zero, (sum, child) => sum + child.Box.Size);
        Vector2 left = targetFillUpRect.Box.Size - taken;
        float room = direction is LayoutFillUpSizeDirection.Left or LayoutFillUpSizeDirection.Right ? left.X : left.Y;
        IPadded padded = room > 0 ? filled : targetFillUpRectLayoutGroup;
        float padding = MathF.Truncate(room > 0 ? room + offset : Math.Abs(room + offset));
        padded.Padding = direction switch
        {
            LayoutFillUpSizeDirection.Left => padded.Padding with { Left = padding },
            LayoutFillUpSizeDirection.Right => padded.Padding with { Right = padding },
            LayoutFillUpSizeDirection.Top => padded.Padding with { Top = padding },
            _ => Below(padded.Padding, (filled as Line)?.Align ?? default, padding),
        };
    }

    /// <summary>What stands in the middle stays there, what stands above gets all room below it.</summary>
    private static Insets Below(Insets padding, Vector2 align, float room) => align switch
    {
        { X: 0.5f, Y: 0.5f } => padding with { Top = MathF.Truncate(room / 2), Bottom = MathF.Truncate(room / 2) },
        { X: 0.5f, Y: 1 } => padding with { Bottom = room },
        _ => padding,
    };
}
