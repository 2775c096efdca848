using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Store.Visitors;

/// <summary>The arrow at the edge of the screen that leads to somebody who is out of sight.</summary>
public class DropshipIndicator : Component
{
    private const float ArrowDistance = 17;

    private static readonly PerRun<int[]> insets = new(() => new int[4]);

    private Image icon = null!, pointer = null!;
    private Text hintText = null!;
    private SceneObject hint = null!;
    private SceneObject? visitor;

    /// <summary>Runs on a touch.</summary>
    public Action? clickAction;

    /// <summary>How far the arrows keep from the edges: left, top, right and bottom.</summary>
    public static int[] ScreenInsets { get => insets.Value; set => insets.Value = value; }

    /// <summary>Says what waits there.</summary>
    public bool HasHint { set => hint.Active = value; }

    public void Lead(SceneObject visitor, string sprite, string words, Action clicked)
    {
        this.visitor = visitor;
        icon.Sprite = Stage.Sprites.Find(sprite);
        hintText.Value = words;
        clickAction = clicked;
        Object.Alpha = 0;
    }

    public virtual void IndicatorClicked()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        clickAction?.Invoke();
    }

    /// <summary>Stands where the way to the visitor leaves the free part of the screen, and fades as they come into sight.</summary>
    protected override void LateUpdate()
    {
        if (MainSceneController.Instance is not { } home) return;
        bool isThere = visitor is { IsShown: true, Alpha: > 0 };
        Vector2 place = isThere ? home.uiCanvas.FromScreen(home.focusCamera.ToScreen(visitor!.Box.WorldPosition, visitor.Box.WorldDepth)) : default;
        Vector2 edge = home.uiCanvas.Box.Size / 2, own = Box.Size / 2;
        int[] free = ScreenInsets;
        Vector2 kept = Vector2.Clamp(place, new Vector2(free[0], free[3]) + own - edge, edge - own - new Vector2(free[2], free[1]));
        float size = isThere ? visitor!.Box.Size.Y * visitor.Box.Scale.Y * home.focusCamera.ZoomAt(visitor.Box.WorldDepth) / home.uiCanvas.Scale : 1;
        Object.Alpha = isThere ? Math.Clamp(2 * Vector2.Distance(place, kept) / size - 1, 0, 1) : 0;
        // Who carries something wants to set it down, also here.
        Object.AcceptsPointer = Object.Alpha > 0 && !MainSceneUIManager.mouseAttached;
        Box.WorldPosition = kept;
        RotateTowardsTarget(place);
    }

    protected void RotateTowardsTarget(Vector2 place)
    {
        Vector2 way = place - Box.WorldPosition;
        if (way == default) return;
        pointer.Box.Position = Vector2.Normalize(way) * ArrowDistance;
        pointer.Box.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90;
    }
}
