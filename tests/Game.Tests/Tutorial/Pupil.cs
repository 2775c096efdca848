using Orvane.Game.Tutorial;

namespace Orvane.Game.Tests.Tutorial;

/// <summary>
/// Does what the tutorial shows, with the pointer alone: taps where the hand taps, drags where it drags, and taps anywhere to go on.
/// Like anybody it seldom meets the middle of a frame, each time it comes down elsewhere in it.
/// </summary>
/// <param name="deeds">Another number to begin with leads to other places.</param>
internal sealed class Pupil(Bench game, int deeds = 0)
{
    private const int Glances = 4;
    private const float Glance = 0.1f;

    /// <summary>How far from the middle, as a share of the frame. At a half it ends.</summary>
    private const float Astray = 0.45f;

    /// <summary>At which the player is.</summary>
    public TutorialStep Step => game.Ask(() => TutorialManager.Instance.CurrentStep);

    /// <summary>What is said now; nothing when the screen is the player's.</summary>
    public string Words { get; private set; } = "";

    /// <summary>False when nothing is shown.</summary>
    public bool Obey()
    {
        Explanation? shown = null;
        SceneObject? hole = null;
        game.Do(() =>
        {
            TutorialBlocker? overlay = TutorialBlocker.blockersAreUp ? TutorialController.BlockerSceneObject : null;
            Words = overlay?.tutorialDialogText.Value ?? "";
            overlay?.SkipTextAnimation();
            shown = overlay?.Shown;
            hole = overlay?.holeFrame;
        });
        if (Words.Length == 0)
        {
            Wait();
            return false;
        }
        deeds++;
        Vector2 from = shown == null ? new(game.Stage.Screen.Width / 2f, 3) : PlaceIn(hole!);
        Vector2 to = shown?.Type != TutorialType.Drag ? from : shown.Goal is { } goal ? PlaceIn(goal)
            : from + new Vector2(0, shown.IsReversed ? 60 : -60);
        int last = from == to ? 1 : 12;
        for (int step = -1; step <= last; step++)
        {
            game.Stage.Pointer.Set(Vector2.Lerp(from, to, Math.Clamp(step / 10f, 0, 1)), step >= 0);
            game.Run(1 / 30f);
        }
        game.Stage.Pointer.Set(to, isDown: false);
        Wait();
        return true;
    }

    /// <summary>In frames as short as a player's: what a lesson finds in one of them can be gone in the next.</summary>
    private void Wait()
    {
        for (int i = 0; i < Glances; i++) game.Run(Glance);
    }

    /// <summary>One after the other at each corner, at each edge and in the middle.</summary>
    private Vector2 PlaceIn(SceneObject item)
    {
        Vector2 side = new(deeds % 3 - 1, deeds / 3 % 3 - 1);
        return Vector2.Transform(item.Box.Rect.Middle + side * Astray * item.Box.Size, item.Box.ToScreen);
    }
}
