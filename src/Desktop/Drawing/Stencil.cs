using Silk.NET.OpenGL;

namespace Orvane.Desktop;

internal enum StencilUse
{
    /// <summary>The stencil does not count.</summary>
    None,

    /// <summary>What is drawn writes its number instead of being seen.</summary>
    Write,

    /// <summary>The same, but only where the shape around it has the number before.</summary>
    WriteWithin,

    /// <summary>What is drawn only shows where the number is.</summary>
    Keep,
}

/// <summary>The screen has a second picture, of numbers: drawings can be kept to where it has a certain one.</summary>
internal readonly record struct Stencil(StencilUse Use, int Number)
{
    public const int Highest = 255;

    public void Apply(GL gl)
    {
        bool isSeen = Use is StencilUse.None or StencilUse.Keep;
        gl.ColorMask(isSeen, isSeen, isSeen, isSeen);
        if (Use == StencilUse.None)
        {
            gl.Disable(EnableCap.StencilTest);
            return;
        }
        gl.Enable(EnableCap.StencilTest);
        gl.StencilFunc(Use == StencilUse.Write ? StencilFunction.Always : StencilFunction.Equal,
            Use == StencilUse.WriteWithin ? Number - 1 : Number, uint.MaxValue);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, Use switch
        {
            StencilUse.Write => StencilOp.Replace,
            StencilUse.WriteWithin => StencilOp.Incr,
            _ => StencilOp.Keep,
        });
    }
}
