using Raylib_cs;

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
internal readonly unsafe record struct Stencil(StencilUse Use, int Number)
{
    public const int Highest = 255;
    private const uint Test = 0x0b90, Buffer = 0x0400, Equal = 0x0202, Always = 0x0207, KeepIt = 0x1e00, Replace = 0x1e01,
        Increase = 0x1e02;

    public static void Clear() => GraphicsCalls.Clear(Buffer);

    public void Apply()
    {
        bool isSeen = Use is StencilUse.None or StencilUse.Keep;
        Rlgl.ColorMask(isSeen, isSeen, isSeen, isSeen);
        if (Use == StencilUse.None)
        {
            GraphicsCalls.Disable(Test);
            return;
        }
        GraphicsCalls.Enable(Test);
        GraphicsCalls.StencilFunc(Use == StencilUse.Write ? Always : Equal, Use == StencilUse.WriteWithin ? Number - 1 : Number,
            uint.MaxValue);
        GraphicsCalls.StencilOp(KeepIt, KeepIt, Use switch
        {
            StencilUse.Write => Replace,
            StencilUse.WriteWithin => Increase,
            _ => KeepIt,
        });
    }
}
