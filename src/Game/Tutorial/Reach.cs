using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Tutorial;

/// <summary>What the player could touch now.</summary>
internal static class Reach
{
    /// <summary>Null when nothing of that name can be touched.</summary>
    public static SceneObject? Find(string name) =>
        GameRun.Current.Stage.Scenes.Active.FindShown(item => item.Name == name && IsOpen(item)) is { } found && !IsCovered(found)
            ? found : null;

    public static bool CanTouch(SceneObject item) =>
        item.Exists() && item.IsShown && IsOpen(item)
        && (IsCarried(item) ? !AlertController.CoversScreen : !IsCovered(item));

    /// <summary>People are smaller than the cell in which they stand.</summary>
    public static SceneObject TouchedPart(SceneObject item) => item.Get<CrewFigure>()?.container ?? item;

    /// <summary>Where the thing can be touched, on a canvas over the scene, whichever camera shows it.</summary>
    public static Rect PlaceOf(SceneObject item, Canvas canvas)
    {
        Box touched = TouchedPart(item).Box;
        Rect pixels = touched.Rect.Around(touched.ToScreen);
        Vector2 one = canvas.FromScreen(new(pixels.X, pixels.Y));
        Vector2 other = canvas.FromScreen(new(pixels.Right, pixels.Top));
        Vector2 low = Vector2.Min(one, other);
        Vector2 size = Vector2.Abs(other - one);
        return new(low.X, low.Y, size.X, size.Y);
    }

    /// <summary>Its menu closes, so there is nothing to point at any more.</summary>
    public static bool IsLeaving(SceneObject item) => item.GetAbove<MenuPanel>() is { isShown: false };

    /// <summary>True when nothing above the thing is faded or refuses the pointer.</summary>
    private static bool IsOpen(SceneObject item)
    {
        for (SceneObject? above = item; above != null; above = above.Parent)
            if (above is not { Alpha: > 0, Interactable: true, AcceptsPointer: true }) return false;
        return item.Get<Button>() is not { Interactable: false };
    }

    /// <summary>The player has it already, also while the pointer is over a button.</summary>
    private static bool IsCarried(SceneObject item) =>
        MainSceneUIManager.Instance is { } home && IsWithin(item, home.hand.mouseAttachment);

    /// <summary>A menu or a popup lies over it. People in a room don't cover it, nor does the tutorial itself.</summary>
    private static bool IsCovered(SceneObject item)
    {
        if (IsBehindMenu(item)) return true;
        Vector2 middle = Vector2.Transform(item.Box.Rect.Middle,
            item.Box.ToScreen);
        return item.Stage.DrawList.Pick(middle) is { } hit && hit.GetAbove<Canvas>() is { Kind: CanvasKind.Overlay }
            && hit.GetAbove<TutorialBlocker>() == null && !IsWithin(hit, item);
    }

    /// <summary>
    /// A menu lies above the thing's own. What is drawn there doesn't tell while that menu has only just opened, or while the
    /// tutorial's dark panels cover both.
    /// </summary>
    private static bool IsBehindMenu(SceneObject item) =>
        item.GetAbove<MenuPanel>() != null && MenuPanelController.GetVisibleMenuPanel() is { } top && !IsWithin(item, top.Object);

    private static bool IsWithin(SceneObject? item, SceneObject owner) => item != null && (item == owner || IsWithin(item.Parent, owner));
}
