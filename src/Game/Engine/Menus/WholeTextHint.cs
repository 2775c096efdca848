namespace Orvane.Game.Engine.Menus;

/// <summary>Where a text was cut, the whole of it appears beside the pointer that rests there.</summary>
public sealed class WholeTextHint : Component
{
    private const float Rest = 0.4f, Distance = 8;

    private Text words = null!;
    private Text? cut;
    private double restingSince;
    private bool hasLooked;

    private SceneObject Note => words.Object.Parent!;

    protected override void Update()
    {
        Pointer pointer = Stage.Pointer;
        if (pointer.Delta != default || pointer.Wheel != 0 || pointer.IsDown())
        {
            restingSince = Stage.Clock.RealNow;
            hasLooked = false;
            cut = null;
        }
        else if (!hasLooked && Stage.Clock.RealNow - restingSince > Rest)
        {
            hasLooked = true;
            cut = pointer.Hovered?.GetAllBelow<Text>().FirstOrDefault(text =>
                text.IsCut && text.Object.IsShown && text.Box.Rect.Contains(text.Box.FromScreen(pointer.Pixel)));
            words.Value = cut?.Value ?? "";
        }
        // Its menu may close below a pointer that rests.
        Note.Active = cut is { Object.IsShown: true };
        if (Note.Active) Place(pointer.Pixel);
    }

    /// <summary>Below the pointer, and within the screen.</summary>
    private void Place(Vector2 pixel)
    {
        Rect screen = Box.Rect;
        Vector2 half = Note.Box.Size / 2;
        Vector2 place = Box.FromScreen(pixel) + new Vector2(half.X + Distance, -half.Y - Distance);
        Note.Box.Position = Vector2.Clamp(place, new Vector2(screen.X, screen.Y) + half, new Vector2(screen.Right, screen.Top) - half);
    }
}
