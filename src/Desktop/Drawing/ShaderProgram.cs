using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>One of the shaders in the folder "Shaders", which are part of the program.</summary>
internal sealed unsafe class ShaderProgram
{
    private readonly uint id;
    private readonly int screen, time;

    public ShaderProgram(string corners, string pixels)
    {
        fixed (byte* first = Source(corners), second = Source(pixels)) id = Rlgl.LoadShaderCode((sbyte*)first, (sbyte*)second);
        if (id == Rlgl.GetShaderIdDefault()) throw new LaunchException($"The graphics driver rejects the shader {pixels}.");
        screen = Find("screen");
        time = Find("time");
    }

    /// <summary>The screen's size is in pixels, the time in seconds.</summary>
    public void Use(Vector2 screenSize, float now)
    {
        Rlgl.EnableShader(id);
        Rlgl.SetUniform(screen, &screenSize, (int)ShaderUniformDataType.Vec2, 1);
        if (time >= 0) Rlgl.SetUniform(time, &now, (int)ShaderUniformDataType.Float, 1);
    }

    private int Find(string name)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0')) return Rlgl.GetLocationUniform(id, (sbyte*)text);
    }

    private static byte[] Source(string name)
    {
        using StreamReader reader = new(typeof(ShaderProgram).Assembly.GetManifestResourceStream(name)!);
        return Encoding.UTF8.GetBytes(reader.ReadToEnd() + '\0');
    }
}
