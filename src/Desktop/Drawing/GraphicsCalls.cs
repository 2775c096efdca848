using System.Runtime.InteropServices;

namespace Orvane.Desktop;

/// <summary>What Raylib does not pass on. These calls are old enough to be found in every system's own library.</summary>
internal static unsafe class GraphicsCalls
{
    private static readonly nint library = Open();

    public static readonly delegate* unmanaged<uint, void> Enable = (delegate* unmanaged<uint, void>)Find("glEnable");
    public static readonly delegate* unmanaged<uint, void> Disable = (delegate* unmanaged<uint, void>)Find("glDisable");
    public static readonly delegate* unmanaged<uint, void> Clear = (delegate* unmanaged<uint, void>)Find("glClear");

    public static readonly delegate* unmanaged<uint, int, uint, void> StencilFunc =
        (delegate* unmanaged<uint, int, uint, void>)Find("glStencilFunc");

    public static readonly delegate* unmanaged<uint, uint, uint, void> StencilOp =
        (delegate* unmanaged<uint, uint, uint, void>)Find("glStencilOp");

    public static readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexImage2D =
        (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Find("glTexImage2D");

    /// <summary>Gives back what the compiler of the shaders keeps, where the driver offers that. Call it once all are made.</summary>
    public static void ReleaseCompiler()
    {
        if (NativeLibrary.TryGetExport(library, "glReleaseShaderCompiler", out nint release)) ((delegate* unmanaged<void>)release)();
    }

    private static nint Find(string name) => NativeLibrary.GetExport(library, name);

    private static nint Open()
    {
        string file = OperatingSystem.IsWindows() ? "opengl32.dll"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1";
        return NativeLibrary.TryLoad(file, out nint found) ? found : NativeLibrary.Load("libOpenGL.so.0");
    }
}
