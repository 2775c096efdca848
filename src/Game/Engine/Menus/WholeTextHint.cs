namespace Orvane.Game.Engine.Menus;

/// <summary>Where a text was cut, the whole of it appears beside the pointer that rests there.</summary>
public sealed class WholeTextHint : Component
{
    private const float Rest = 0.4f, Distance = 8;

    private Text words = null!;
    private Text? cut;
    private SceneObject? pointed;
    private double restingSince;
    private bool hasLooked;

    private SceneObject Note => words.Object.Parent!;

    protected override void Update()
    {
        Pointer pointer = Stage.Pointer;
        // Whoever reads it may tremble.
        bool hasLeft = cut == null ? pointer.Delta != default : !IsCutBelowPointer(cut);
        if (hasLeft || pointer.Hovered != pointed || pointer.IsDown())
        {
            pointed = pointer.Hovered;
            restingSince = Stage.Clock.RealNow;
            hasLooked = false;
            cut = null;
        }
        else if (!hasLooked && Stage.Clock.RealNow - restingSince > Rest)
        {
            hasLooked = true;
            cut = pointed?.GetAllBelow<Text>().FirstOrDefault(IsCutBelowPointer);
        }
        words.Value = cut?.Value ?? "";
        Note.Active = cut != null;
        if (Note.Active) Place(pointer.Pixel);
    }

    private bool IsCutBelowPointer(Text text) =>
        text.IsCut && text.Object.IsShown && text.Box.Rect.Contains(text.Box.FromScreen(Stage.Pointer.Pixel));

    /// <summary>Below the pointer, and within the screen.</summary>
    private void Place(Vector2 pixel)
    {
        Rect screen = Box.Rect;
        Vector2 half = Note.Box.Size / 2;
        Vector2 place = Box.FromScreen(pixel) + new Vector2(half.X + Distance, -half.Y - Distance);
        Note.Box.Position = Vector2.Clamp(place, new Vector2(screen.X, screen.Y) + half, new Vector2(screen.Right, screen.Top) - half);
    }
}
