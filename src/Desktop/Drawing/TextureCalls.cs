/*
 * Makes two-dimensional textures and fills rectangles in them. MakeTexture comes first, as
 * FillTexture only writes into memory that exists. Both leave their texture bound.
 */
using Silk.NET.OpenGL;

namespace Orvane.Desktop;

/// <summary>Textures as the game has them: four bytes for each pixel, without smaller copies, and no color between two pixels.</summary>
internal static unsafe class TextureCalls
{
    public static uint MakeTexture(this GL gl, int width, int height, InternalFormat kind = InternalFormat.Rgba8,
        PixelFormat format = PixelFormat.Rgba, PixelType type = PixelType.UnsignedByte)
    {
        uint texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        // The null only reserves memory; its content is undefined until filled.
        gl.TexImage2D(TextureTarget.Texture2D, 0, kind, (uint)width, (uint)height, 0, format, type, null);
        // The default filter expects smaller copies, without which the texture would count as
        // incomplete.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Nearest);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Nearest);
        return texture;
    }

    /// <summary>
    /// Pixels holds width times height values, row after row without gaps.
    /// </summary>
    public static void FillTexture(this GL gl, uint texture, int column, int row, int width, int height, uint* pixels)
    {
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, column, row, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte,
            pixels);
    }
}
