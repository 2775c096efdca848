using System.Collections;

namespace Orvane.Game.Visuals.Widgets.Bars;

/// <summary>The reel that spins, slows down and stops on a prize.</summary>
public sealed class RowBehavior : Component
{
    private const int FastSteps = 50, ShortestWay = 60, LongestWay = 120, ManyItems = 9, MostExtraRounds = 3;
    private const float FastSeconds = 0.01f, SlowerSeconds = 0.02f, LongStep = 12.5f;

    /// <summary>The eye can't follow a faster reel, so it would be over unseen.</summary>
    private const float ShortestStep = 1 / 60f;

    /// <summary>Seconds of a step until so much of the way is behind it. All items share them.</summary>
    private static readonly (float Share, float Seconds)[] slowdown = [(0.25f, 0.02f), (0.5f, 0.045f), (0.75f, 0.06f), (0.9f, 0.09f)];

    /// <summary>Its children are the prizes, one below the other.</summary>
    public SceneObject row = null!;

    public float slotHeight;

    /// <summary>How far one step moves the column.</summary>
    public float deltaYPerFrame = 10;

    /// <summary>Where it stops; 0 is the last.</summary>
    public int forceItemIndex;

    /// <summary>How often the slow reel comes to the prize until it stops there.</summary>
    public int slowRound = 2;

    public Action? endAction;

    public void Open()
    {
        StopRoutines();
        row.Box.Position = default;
        Run(Spin(row.Children.Count));
    }

    private IEnumerator Spin(int items)
    {
        int last = items - 1;
        int target = forceItemIndex == 0 ? last : Math.Min(forceItemIndex, last);
        float top = last * slotHeight;
        float end = target * slotHeight;
        float step = items > ManyItems ? LongStep : deltaYPerFrame;
        int rounds = target <= 0 ? 0 : slowRound + Math.Clamp(slowRound - items, 0, MostExtraRounds);
        int way = Random.Shared.Next(ShortestWay, LongestWay);
        float pause = FastSeconds / items;
        float passed = 0;
        for (int taken = 1; rounds > 0; taken++)
        {
            float wait = Math.Max(ShortestStep, pause);
            // A frame can be longer than a step.
            for (; passed < wait; passed += Stage.Clock.Delta) yield return null;
            passed -= wait;
            // The last prize looks like the first one, so the column jumps back unseen.
            float from = row.Box.Position.Y >= top ? 0 : row.Box.Position.Y;
            float to = from + step;
            if (taken > FastSteps)
            {
                float share = (taken - FastSteps) / (float)way;
                if (Array.Find(slowdown, part => share < part.Share) is { Seconds: > 0 } part) pause = part.Seconds / items;
                if (from < end && to >= end)
                {
                    rounds--;
                    pause += SlowerSeconds / items;
                }
            }
            row.Box.Position = new(0, rounds == 0 ? end : to);
        }
        endAction?.Invoke();
    }
}
