using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// Clicks that were over before the next frame, such as a touchpad's taps. The window library only tells which buttons are
/// down when it looks, and the last turn of the wheel, so the system itself is asked.
/// </summary>
internal class ShortClicks
{
    /// <summary>By button: was over before anybody saw it; the pointer has moved since it went down.</summary>
    private readonly bool[] isClicked = new bool[3], hasMoved = new bool[3];

    /// <summary>By button: at how many more looks the window library may first see that it went down.</summary>
    private readonly int[] looks = new int[3];

    /// <summary>In notches, since the last frame.</summary>
    private float turns;

    /// <summary>For the window that has just opened.</summary>
    public static unsafe ShortClicks Begin() =>
        OperatingSystem.IsLinux() ? new ScreenClicks(Screen.Connection)
        : OperatingSystem.IsWindows() ? new MessageClicks((nint)Raylib_cs.Raylib.GetWindowHandle())
        : new ShortClicks();

    /// <summary>Hears what was pressed since the last frame.</summary>
    public virtual void Listen() { }

    /// <summary>The button went down and up again since the last frame, where the pointer still is, and nobody saw it.</summary>
    /// <param name="isStill">The pointer is where it was in the last frame.</param>
    public bool Take(PointerButton button, bool isDown, bool isStill)
    {
        int i = (int)button;
        bool isClick = isClicked[i] && !isDown && (isStill || !hasMoved[i]);
        // What the library hasn't seen by the next look was pressed in another window.
        looks[i] = isDown ? 0 : Math.Max(0, looks[i] - 1);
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

    protected void NoteMove() => Array.Fill(hasMoved, true);

    protected void Note(PointerButton button, bool isDown)
    {
        int i = (int)button;
        isClicked[i] |= looks[i] > 0 && !isDown;
        looks[i] = isDown ? 2 : 0;
        hasMoved[i] &= !isDown;
    }
}
