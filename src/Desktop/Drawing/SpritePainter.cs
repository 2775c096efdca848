using System.Runtime.InteropServices;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>Draws all that is made of pictures: sprites, their rims, particles and lines.</summary>
internal sealed class SpritePainter(Textures textures, Quads quads, SharedTexture shared)
{
    private readonly List<Quad> pieces = [];

    public void Draw(in DrawCommand command, Stage stage)
    {
        SpriteEffect effect = new(command.Material, command.Values);
        if (command.HasRim) effect.OutlineWidth = 0;
        Surface surface = shared.White;
        if ((effect.Texture ?? command.Sprite?.Texture) is { } texture)
        {
            Rect source = command.Sprite?.Source ?? default;
            if (textures.Find(texture, effect.Texture == null ? source : default, stage.Run.Log) is not { } found) return;
            if (found.Fault != null)
            {
                Draw(command with { Sprite = stage.Sprites.Missing, Material = null }, stage);
                return;
            }
            // Another texture is shown as a whole, wherever the sprite lies in its own.
            surface = effect.Texture == null || source.IsEmpty ? found.Surface : found.Surface.Over(source, found.Size);
        }
        Draw(command, effect, surface, command.Kind == DrawKind.Quads
            ? stage.DrawList.Quads.Slice(command.FirstQuad, command.QuadCount) : Cut(command, effect));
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
        if (!effect.IsPlain) quads.Shader = QuadShader.Plain;
    }

    private ReadOnlySpan<Quad> Cut(in DrawCommand command, in SpriteEffect effect)
    {
        pieces.Clear();
        ImagePieces.Cut(command, pieces);
        if (effect.HasOutline && pieces.Count == 1 && command.Sprite is { } sprite)
            pieces[0] = pieces[0].Widened(effect.OutlineWidth, command.Size / sprite.Source.Size * effect.OutlineWidth);
        return CollectionsMarshal.AsSpan(pieces);
    }
}
