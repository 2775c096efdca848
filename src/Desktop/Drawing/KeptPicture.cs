using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Runtime;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>
/// The picture of the last frame, which stays: only where something has changed is it drawn anew. At home that is a twentieth
/// of the screen, and where no graphics card helps, pixels are what costs most.
/// </summary>
internal sealed unsafe partial class KeptPicture
{
    private const uint ReadFrom = 0x8ca8, DrawTo = 0x8ca9;
    private const int Colors = 0x4000;
    private uint frame, colors;
    private Vector2 size;

    public Rect Whole => new(0, 0, size.X, size.Y);

    public void Begin(Vector2 screen)
    {
        if (screen != size) Make(screen);
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        Rlgl.EnableScissorTest();
    }

    /// <summary>What is drawn next shows only there.</summary>
    public static void KeepTo(in Rect place) => Rlgl.Scissor((int)place.X, (int)place.Y, (int)place.Width, (int)place.Height);

    public static void Clear(in Rect place)
    {
        KeepTo(place);
        Rlgl.ClearColor(8, 10, 20, 255);
        GraphicsCalls.Clear(Colors);
    }

    /// <summary>Brings it to the window, where places are counted from the lower end.</summary>
    public void Show()
    {
        Rlgl.DisableScissorTest();
        int width = Raylib.GetRenderWidth();
        int height = Raylib.GetRenderHeight();
        Rlgl.BindFramebuffer(ReadFrom, frame);
        Rlgl.BindFramebuffer(DrawTo, 0);
        CopyFrame(0, 0, (int)size.X, (int)size.Y, 0, height, width, 0, Colors);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
    }

    private void Make(Vector2 screen)
    {
        if (frame != 0)
        {
            // Its stencil goes with it.
            Rlgl.UnloadFramebuffer(frame);
            Rlgl.UnloadTexture(colors);
        }
        size = screen;
        frame = Rlgl.LoadFramebuffer();
        colors = Rlgl.LoadTexture(null, (int)size.X, (int)size.Y, PixelFormat.UncompressedR8G8B8A8, 1);
        uint stencil = MakeStencil();
        Rlgl.FramebufferAttach(frame, colors, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(frame, stencil, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(frame, stencil, FramebufferAttachType.Stencil, FramebufferAttachTextureType.Texture2D, 0);
    }

    /// <summary>Cards have no stencils but such that come with a depth.</summary>
    private uint MakeStencil()
    {
        const int Flat = 0x0de1, DepthAndStencil = 0x88f0, Both = 0x84f9, Packed = 0x84fa;
        uint texture = Rlgl.LoadTexture(null, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.EnableTexture(texture);
        GraphicsCalls.TexImage2D(Flat, 0, DepthAndStencil, (int)size.X, (int)size.Y, 0, Both, Packed, null);
        Rlgl.DisableTexture();
        return texture;
    }

    // Raylib's own binding has forgotten the numbers.
    [LibraryImport(Raylib.NativeLibName, EntryPoint = "rlBlitFramebuffer")]
    private static partial void CopyFrame(int left, int low, int right, int high, int toLeft, int toLow, int toRight, int toHigh, int what);
}
