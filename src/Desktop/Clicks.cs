using System.Numerics;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>
/// What the mouse's buttons did since the last frame, in its order and each at its place. The window library only tells which are
/// down when it looks, where the pointer has gone by then, and the last turn of the wheel, so the system itself is asked.
/// </summary>
internal class Clicks
{
    /// <summary>A double click. More than that, made while the game stood still, was meant for what stood there.</summary>
    private const int MostWaiting = 4;

    /// <summary>The system may tell a little later than the library. After so many frames it tells no more.</summary>
    private const int Patience = 4;

    private readonly Queue<(PointerButton Button, bool IsDown, Vector2 Place)> waiting = [];

    /// <summary>By button: how many frames ago the library began to say otherwise.</summary>
    private readonly int[] doubts = new int[3];
    private readonly bool[] isDown = new bool[3];
    private bool isTold;

    /// <summary>How many frames ago the next press was made, while it is in doubt.</summary>
    private int looks;

    /// <summary>In notches, since the last frame.</summary>
    private float turns;

    /// <summary>For the window that has just opened.</summary>
    public static unsafe Clicks Begin() =>
        OperatingSystem.IsLinux() ? new ScreenClicks(Screen.Connection)
        : OperatingSystem.IsWindows() ? new MessageClicks((nint)Raylib_cs.Raylib.GetWindowHandle())
        : new Clicks();

    public bool IsDown(PointerButton button) => isDown[(int)button];

    /// <summary>Hears what was pressed since the last frame.</summary>
    public virtual void Listen() { }

    /// <summary>Goes on by one press or release, so that a click lasts for a frame; tells where that was, or null.</summary>
    /// <param name="sees">The window library sees the button down.</param>
    /// <param name="isElsewhere">The pointer is or was outside: a click that is over may have been another window's.</param>
    /// <param name="hasFocus">So may one that has not brought the player to this window.</param>
    public Vector2? Step(Func<PointerButton, bool> sees, bool isElsewhere, bool hasFocus)
    {
        while (waiting.TryPeek(out (PointerButton Button, bool IsDown, Vector2 Place) next))
        {
            bool isNews = next.IsDown != IsDown(next.Button), isDoubtful = isNews && next.IsDown && !sees(next.Button);
            // The window hears of its focus a little later than of the press that brings it.
            if (isDoubtful && !isElsewhere && !hasFocus && looks++ < Patience) return null;
            looks = 0;
            waiting.Dequeue();
            if (!isNews || isDoubtful && (isElsewhere || !hasFocus)) continue;
            isDown[(int)next.Button] = next.IsDown;
            return next.Place;
        }
        for (int i = 0; i < isDown.Length; i++)
        {
            doubts[i] = sees((PointerButton)i) == isDown[i] ? 0 : doubts[i] + 1;
            if (doubts[i] > (isTold ? Patience : 0)) isDown[i] = !isDown[i];
        }
        return null;
    }

    /// <summary>All turns of the wheel since the last frame. Those that the window knows nothing of were for another one.</summary>
    public float TakeTurns(float last)
    {
        float all = turns;
        turns = 0;
        return last == 0 || Math.Abs(all) < Math.Abs(last) ? last : all;
    }

    protected void NoteTurn(float notches) => turns += notches;

    /// <param name="place">In the window.</param>
    protected void Note(PointerButton button, bool isDown, Vector2 place)
    {
        isTold = true;
        // Whatever went down comes up again.
        if (!isDown || waiting.Count < MostWaiting) waiting.Enqueue((button, isDown, place));
    }
}
