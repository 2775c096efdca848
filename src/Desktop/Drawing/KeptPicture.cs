using System.Numerics;
using Orvane.Runtime;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>
/// The picture of the last frame, which stays: only where something has changed is it drawn anew. At home that is a twentieth
/// of the screen, and where no graphics card helps, pixels are what costs most.
/// </summary>
internal sealed unsafe class KeptPicture(GL gl)
{
    private uint frame, colors, stencil;
    private Vector2 size;

    public Rect Whole => new(0, 0, size.X, size.Y);

    public void Begin(Vector2 screen)
    {
        if (screen != size) Make(screen);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.Viewport(0, 0, (uint)size.X, (uint)size.Y);
        gl.Enable(EnableCap.ScissorTest);
    }

    /// <summary>What is drawn next shows only there.</summary>
    public void KeepTo(in Rect place) => gl.Scissor((int)place.X, (int)place.Y, (uint)place.Width, (uint)place.Height);

    public void Clear()
    {
        gl.ClearColor(8 / 255f, 10 / 255f, 20 / 255f, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>Brings it to the window, where places are counted from the lower end.</summary>
    public void Show(Vector2 window)
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.BlitFramebuffer(0, 0, (int)size.X, (int)size.Y, 0, (int)window.Y, (int)window.X, 0, ClearBufferMask.ColorBufferBit,
            BlitFramebufferFilter.Nearest);
    }

    /// <summary>False when the file can't be written.</summary>
    public bool Save(string path)
    {
        SDL_Surface* picture = SDL_CreateSurface((int)size.X, (int)size.Y, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.ReadPixels(0, 0, (uint)size.X, (uint)size.Y, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)picture->pixels);
        bool isWritten = SDL_SavePNG(picture, path);
        SDL_DestroySurface(picture);
        return isWritten;
    }

    private void Make(Vector2 screen)
    {
        if (frame != 0)
        {
            gl.DeleteFramebuffer(frame);
            gl.DeleteTexture(colors);
            gl.DeleteTexture(stencil);
        }
        size = screen;
        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        colors = gl.MakeTexture((int)size.X, (int)size.Y);
        Attach(FramebufferAttachment.ColorAttachment0, colors);
        // Cards have no stencils but such that come with a depth.
        stencil = gl.MakeTexture((int)size.X, (int)size.Y, InternalFormat.Depth24Stencil8, PixelFormat.DepthStencil,
            PixelType.UnsignedInt248);
        Attach(FramebufferAttachment.DepthStencilAttachment, stencil);
    }

    private void Attach(FramebufferAttachment place, uint texture) =>
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2D, texture, 0);
}
