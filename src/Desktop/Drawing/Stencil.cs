using System.Runtime.InteropServices;

namespace Orvane.Desktop;

/// <summary>The screen's second picture, of numbers: drawings can be kept to where it has a certain one.</summary>
internal sealed unsafe class Stencil
{
    private const uint Test = 0x0b90, Buffer = 0x0400, Equal = 0x0202, Always = 0x0207, Keep = 0x1e00, Replace = 0x1e01, Increase = 0x1e02;
    private const int Highest = 255;

    // Raylib does not pass these on. They are old enough to be found in every system's own library.
    private readonly delegate* unmanaged<uint, void> enable, disable, clear;
    private readonly delegate* unmanaged<uint, int, uint, void> compare;
    private readonly delegate* unmanaged<uint, uint, uint, void> write;
    private int last = Highest;

    public Stencil()
    {
        string file = OperatingSystem.IsWindows() ? "opengl32.dll"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1";
        if (!NativeLibrary.TryLoad(file, out nint library)) library = NativeLibrary.Load("libOpenGL.so.0");
        enable = (delegate* unmanaged<uint, void>)NativeLibrary.GetExport(library, "glEnable");
        disable = (delegate* unmanaged<uint, void>)NativeLibrary.GetExport(library, "glDisable");
        clear = (delegate* unmanaged<uint, void>)NativeLibrary.GetExport(library, "glClear");
        compare = (delegate* unmanaged<uint, int, uint, void>)NativeLibrary.GetExport(library, "glStencilFunc");
        write = (delegate* unmanaged<uint, uint, uint, void>)NativeLibrary.GetExport(library, "glStencilOp");
    }

    /// <summary>Gives out numbers that the screen does not have yet, for shapes within each other.</summary>
    public int Reserve(int count)
    {
        enable(Test);
        if (last + count > Highest)
        {
            clear(Buffer);
            last = 0;
        }
        last += count;
        return last - count + 1;
    }

    /// <summary>What is drawn next writes a number, where the shape around it has the number before.</summary>
    public void Write(int number, bool isInner)
    {
        compare(isInner ? Equal : Always, isInner ? number - 1 : number, uint.MaxValue);
        write(Keep, Keep, isInner ? Increase : Replace);
    }

    /// <summary>What is drawn next only shows where the number is.</summary>
    public void KeepTo(int number)
    {
        compare(Equal, number, uint.MaxValue);
        write(Keep, Keep, Keep);
    }

    public void Leave() => disable(Test);

    /// <summary>Each frame starts with an empty stencil, once somebody needs it.</summary>
    public void Forget() => last = Highest;
}
