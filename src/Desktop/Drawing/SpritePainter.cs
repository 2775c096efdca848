/*
 * Turns a draw command into quads and hands them to Quads. The public Draw chooses the surface, a
 * white pixel where there is no picture, then takes ready quads from the stage's list or has Cut
 * make them. The private Draw sets tint and shader before passing them on.
 */
using System.Runtime.InteropServices;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Draws all that is made of pictures: sprites, their rims, particles and lines.</summary>
internal sealed class SpritePainter(Textures textures, Quads quads, SharedTexture shared)
{
    /// <summary>
    /// Refilled by each Cut, whose result points into this list: draw it before cutting again.
    /// </summary>
    private readonly List<Quad> pieces = [];

    public void Draw(in DrawCommand command, Stage stage)
    {
        SpriteEffect effect = new(command.Material, command.Values);
        if (command.HasRim) effect.OutlineWidth = 0;
        Surface surface = shared.White;
        Rect[]? visible = null;
        bool isHollow = false;
        if ((effect.Texture ?? command.Sprite?.Texture) is { } texture)
        {
            Rect source = command.Sprite?.Source ?? default;
            // Without a found texture the command is skipped for this call.
            if (textures.Find(texture, effect.Texture == null ? command.Sprite : null, stage.Run.Log) is not { } found) return;
            if (found.Fault != null)
            {
                // The material goes too, or its own broken texture would be chosen again and the
                // calls would never end.
                Draw(command with { Sprite = stage.Sprites.Missing, Material = null }, stage);
                return;
            }
            // Another texture is shown as a whole, wherever the sprite lies in its own.
            surface = effect.Texture == null || source.IsEmpty ? found.Surface : found.Surface.Over(source, found.Size);
            // Effects show something beside the picture, too.
            if (effect.IsPlain && effect.Texture == null)
            {
                // Opaque parts are counted from the found picture's start, so a source at X 300
                // with a start of 256 is passed to Cover as 44.
                visible = found.Visible;
                isHollow = found.IsHollow;
                if (found.Opaque is { } opaque && IsWhole(command) && command.Tint.A * effect.Tint.A >= 1)
                    quads.Cover(command, source with { X = source.X - found.Start.X, Y = source.Y - found.Start.Y }, opaque);
            }
        }
        Draw(command, effect, surface, command.Kind == DrawKind.Quads
            ? stage.DrawList.Quads.Slice(command.FirstQuad, command.QuadCount) : Cut(command, effect, visible, isHollow));
    }

    private void Draw(in DrawCommand command, in SpriteEffect effect, in Surface surface, ReadOnlySpan<Quad> shown)
    {
        quads.Tint = command.Tint * effect.Tint;
        if (!effect.IsPlain)
        {
            quads.Shader = QuadShader.Effect;
            quads.Effect = new(effect, command.Sprite?.Source ?? default, surface, command.Kind == DrawKind.Rim);
        }
        foreach (ref readonly Quad piece in shown) quads.Draw(surface, command.ToScreen, piece);
        // Plain commands don't set a shader, so it has to be put back for them.
        if (!effect.IsPlain) quads.Shader = QuadShader.Plain;
    }

    /// <summary>The picture is stretched over its rectangle, and that is all.</summary>
    private static bool IsWhole(in DrawCommand command) => command.Kind == DrawKind.Sprite
        && (command.Mode == ImageMode.Simple || command.Mode == ImageMode.Sliced && command.Sprite!.Borders.IsNone);

    private ReadOnlySpan<Quad> Cut(in DrawCommand command, in SpriteEffect effect, Rect[]? visible, bool isHollow)
    {
        pieces.Clear();
        ImagePieces.Cut(command, pieces);
        // Only a full set of slices has its middle at this index. KeepTo changes the count, so
        // this comes before it.
        if (isHollow && pieces.Count == ImagePieces.Slices) pieces.RemoveAt(ImagePieces.Slices / 2);
        if (visible != null && command.Mode != ImageMode.Filled) KeepTo(visible);
        // The outline is given in the sprite's pixels and again in the command's size: 3 pixels
        // around a sprite 50 wide, drawn 100 wide, become 6.
        if (effect.HasOutline && pieces.Count == 1 && command.Sprite is { } sprite)
            pieces[0] = pieces[0].Widened(effect.OutlineWidth, command.Size / sprite.Source.Size * effect.OutlineWidth);
        return CollectionsMarshal.AsSpan(pieces);
    }

    /// <summary>Leaves of each piece what is visible.</summary>
    private void KeepTo(Rect[] visible)
    {
        // Visible parts are added behind the old pieces, which then go together. The count is
        // taken first so that new pieces aren't cut again; a piece that meets no visible part
        // disappears.
        int whole = pieces.Count;
        for (int i = 0; i < whole; i++)
            foreach (ref readonly Rect part in visible.AsSpan())
                if (pieces[i].Within(part) is { } seen) pieces.Add(seen);
        pieces.RemoveRange(0, whole);
    }
}
