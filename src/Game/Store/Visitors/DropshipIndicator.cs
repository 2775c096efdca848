using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Store.Visitors;

/// <summary>Leads to a visitor who is out of sight.</summary>
public sealed class DropshipIndicator : EdgeSign
{
    private const float NewsHeight = 7;

    private Text hintText = null!;
    private SceneObject hint = null!;
    private SceneObject? visitor;

    /// <summary>Runs on a touch.</summary>
    public Action? clickAction;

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

    public void IndicatorClicked() => clickAction?.Invoke();

    protected override void LateUpdate()
    {
        if (MainSceneController.Instance is not { } home) return;
        Object.Alpha = visitor is { IsShown: true, Alpha: > 0 } ? Follow(visitor, home.uiCanvas, home.focusCamera) : 0;
        // A player who carries something wants to set it down, also here.
        Object.AcceptsPointer = Object.Alpha > 0 && MainSceneUIManager.Instance is { mouseAttached: false };
    }

    /// <summary>
    /// Stands where the way to the visitor leaves the free part of the
    /// screen. Tells how much of them is out of sight, from 0 to 1.
    /// </summary>
    private float Follow(SceneObject visitor, Canvas canvas, Camera camera)
    {
        int[] free = MainSceneUIManager.Instance!.ScreenInsets;
        Vector2 edge = (canvas.Box.Size - Box.Size) / 2;
        Vector2 place = canvas.FromScreen(camera.ToScreen(visitor.Box.WorldPosition, visitor.Box.WorldDepth));
        Vector2 kept = Vector2.Clamp(place, new Vector2(free[0], free[3]) - edge, edge - new Vector2(free[2], free[1]));
        if (MainSceneUIManager.Instance.YardClock is { } clock) kept = Avoid(clock, kept, edge.Y);
        // The line of news goes along the right half of the upper edge.
        if (kept.X > 0) kept.Y = Math.Min(kept.Y, edge.Y - free[1] - NewsHeight);
        Stand(kept, place);
        PutHint(isRight: kept.X < 0);
        float height = visitor.Box.Size.Y * visitor.Box.Scale.Y * camera.ZoomAt(visitor.Box.WorldDepth) / canvas.Scale;
        return Math.Clamp(2 * Vector2.Distance(place, kept) / height - 1, 0, 1);
    }

    /// <summary>Right below the yard's clock stand the ship's rooms, so the sign stays on its left.</summary>
    private Vector2 Avoid(Box clock, Vector2 place, float top)
    {
        const float Gap = 10;
        if (place.Y <= top - Math.Abs(clock.Offset.Y) - clock.Size.Y - Gap) return place;
        return place with { X = Math.Min(place.X, clock.Offset.X - (clock.Size.X + Box.Size.X) / 2 - hint.Box.Size.X - Gap) };
    }

    /// <summary>Puts the hint beside the sign, towards the middle of the screen: below it stand the ship's rooms.</summary>
    private void PutHint(bool isRight)
    {
        const float Gap = 3;
        float side = isRight ? 1 : 0;
        hint.Box.AnchorMin = hint.Box.AnchorMax = new(side, 0.5f);
        hint.Box.Pivot = new(1 - side, 0.5f);
        hint.Box.Offset = new(isRight ? Gap : -Gap, 0);
    }
}
