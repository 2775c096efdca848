using System.Numerics;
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
        Rect source = command.Sprite?.Source ?? default;
        (uint id, Vector2 origin, Vector2 texel) = (shared.Id, SharedTexture.White, SharedTexture.Texel);
        if ((effect.Texture ?? command.Sprite?.Texture) is { } texture)
        {
            if (textures.Find(texture, effect.Texture == null ? source : default, stage.Run.Log) is not { } found) return;
            if (found.Fault != null)
            {
                Draw(command with { Sprite = stage.Sprites.Missing, Material = null }, stage);
                return;
            }
            (id, origin, texel) = (found.Id, found.Origin, found.Texel);
            if (effect.Texture != null && !source.IsEmpty)
            {
                // Another texture is shown as a whole, wherever the sprite lies in its own.
                Vector2 scale = found.Size / source.Size;
                (origin, texel) = (new Vector2(source.X, source.Y) + origin / scale, texel * scale);
            }
        }
        ReadOnlySpan<Quad> shown = command.Kind == DrawKind.Quads ? stage.DrawList.Quads.Slice(command.FirstQuad, command.QuadCount) : Cut(command, effect);
        quads.Tint = command.Tint * effect.Tint;
        if (!effect.IsPlain)
        {
            quads.Shader = QuadShader.Effect;
            quads.Effect = new(effect, source with { X = source.X - origin.X, Y = source.Y - origin.Y }, texel, command.Kind == DrawKind.Rim);
        }
        foreach (ref readonly Quad piece in shown) quads.Draw(id, origin, texel, command.ToScreen, piece);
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
