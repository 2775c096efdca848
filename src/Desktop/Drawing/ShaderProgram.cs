/*
 * Builds a graphics program from two embedded shader sources and makes it the current one. The
 * constructor compiles, links and looks up the uniforms; Use then has to come before the drawing
 * that needs the program.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Orvane.Desktop;

/// <summary>One of the shaders in the folder "Shaders", which are part of the program.</summary>
internal sealed class ShaderProgram
{
    private readonly GL gl;
    private readonly uint id;
    private readonly int screen, time;

    public ShaderProgram(GL gl, string corners, string pixels)
    {
        this.gl = gl;
        id = gl.CreateProgram();
        uint[] parts = [Compile(ShaderType.VertexShader, corners), Compile(ShaderType.FragmentShader, pixels)];
        foreach (uint part in parts) gl.AttachShader(id, part);
        gl.LinkProgram(id);
        // A shader that did not compile makes linking fail as well, so this check catches both.
        if (gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0)
            throw new LaunchException($"The graphics driver rejects the shader {pixels}. {gl.GetProgramInfoLog(id)}");
        foreach (uint part in parts)
        {
            gl.DetachShader(id, part);
            gl.DeleteShader(part);
        }
        // A uniform the shaders don't use has the location -1, which is why Use tests the time
        // before setting it.
        screen = gl.GetUniformLocation(id, "screen");
        time = gl.GetUniformLocation(id, "time");
    }

    /// <summary>The screen's size is in pixels, the time in seconds.</summary>
    public void Use(Vector2 screenSize, float now)
    {
        gl.UseProgram(id);
        // Uniform calls reach the program in use, so UseProgram comes first.
        gl.Uniform2(screen, screenSize.X, screenSize.Y);
        if (time >= 0) gl.Uniform1(time, now);
    }

    private uint Compile(ShaderType type, string name)
    {
        using StreamReader source = new(typeof(ShaderProgram).Assembly.GetManifestResourceStream(name)!);
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source.ReadToEnd());
        gl.CompileShader(shader);
        return shader;
    }
}
