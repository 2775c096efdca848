using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// Clicks that were over before the next frame, such as a touchpad's taps. The window library only tells which buttons are
/// down when it looks, and the last turn of the wheel, so the system itself is asked.
/// </summary>
internal class ShortClicks
{
    /// <summary>By button: went down and wasn't seen so yet; was over before anybody saw it.</summary>
    private readonly bool[] isUnseen = new bool[3], isClicked = new bool[3];

    /// <summary>In notches, since the last frame.</summary>
    private float turns;

    /// <summary>For the window that has just opened.</summary>
    public static unsafe ShortClicks Begin() =>
        OperatingSystem.IsLinux() ? new ScreenClicks(Screen.Connection)
        : OperatingSystem.IsWindows() ? new MessageClicks((nint)Raylib_cs.Raylib.GetWindowHandle())
        : new ShortClicks();

    /// <summary>Hears what was pressed since the last frame.</summary>
    public virtual void Listen() { }

    /// <summary>The button went down and up again since the last frame, and nobody saw it.</summary>
    public bool Take(PointerButton button, bool isDown)
    {
        int i = (int)button;
        bool isClick = isClicked[i] && !isDown;
        isUnseen[i] &= !isDown;
        isClicked[i] = false;
        return isClick;
    }

    /// <summary>All turns of the wheel since the last frame. Those that the window knows nothing of were for another one.</summary>
    public float TakeTurns(float last)
    {
        float all = turns;
        turns = 0;
        return last == 0 || Math.Abs(all) < Math.Abs(last) ? last : all;
    }

    protected void NoteTurn(float notches) => turns += notches;

    protected void Note(PointerButton button, bool isDown)
    {
        isClicked[(int)button] |= isUnseen[(int)button] && !isDown;
        isUnseen[(int)button] = isDown;
    }
}
