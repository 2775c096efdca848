namespace Orvane.Game.Battle.Simulation;

/// <summary>Turns the time that passes on the screen into frames. How it is cut into pieces changes nothing in them.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>
    /// The most seconds of battle that one picture makes up for. A machine that is slower than the battle would only fall behind further
    /// with more.
    /// </summary>
    private const double LongestSlice = 1.0 / 3;

    private const int MostFramesAtOnce = 100_000;

    private static readonly PerRun<Switches> switches = new(() => new());

    /// <summary>Frames are being caught up: nothing needs to be seen or heard of them.</summary>
    [NoSync] public bool frameSkipping;

    /// <summary>The player has halted the battle that they watch.</summary>
    [NoSync] public bool replayPause;

    /// <summary>One more frame, then halt again.</summary>
    [NoSync] public bool forwardFrameByFrameFlag;

    /// <summary>How many times as fast as usual.</summary>
    [NoSync] public double frameSizeModifier = 1;

    /// <summary>Seconds that no frame has used yet.</summary>
    [NoSync] private double frameTimeRemainder;

    /// <summary>A developer's battle: as fast as the machine can.</summary>
    public static bool debugMode { get => switches.Value.Debug; set => switches.Value.Debug = value; }

    public static int debugFrame { get => switches.Value.DebugFrame; set => switches.Value.DebugFrame = value; }

    /// <summary>Grows each time a battle is watched anew.</summary>
    public static int replayIterationId { get => switches.Value.ReplayIteration; set => switches.Value.ReplayIteration = value; }

    /// <summary>How much of the next frame's time has passed, from 0 to 1, for what moves on the screen in between.</summary>
    public double PartOfFrame => Math.Clamp(frameTimeRemainder * FRAME_SIZE * frameSizeModifier, 0, 1);

    private double FrameSeconds => 1 / (FRAME_SIZE * frameSizeModifier);

    public void UpdateFrameSizeModifier(double modifier) => frameSizeModifier = modifier;

    /// <summary>Lets so many seconds pass. Call it once for each picture on the screen.</summary>
    public void FrameHandler(double seconds)
    {
        if (!battleRunning || replayPause || battlePause) return;
        if (forwardFrameByFrameFlag)
        {
            TryNextFrame();
            forwardFrameByFrameFlag = false;
            replayPause = true;
            return;
        }
        if (Rules.IsHurried)
        {
            frameSkipping = true;
            for (int i = 0; i < MostFramesAtOnce && battleRunning && !battlePause; i++) TryNextFrame();
            return;
        }
        frameSkipping = Rules.MaySkipPictures && seconds > 2 * FrameSeconds;
        frameTimeRemainder += Math.Min(seconds, LongestSlice);
        // All of it is read anew each time: a frame may change the speed, halt the battle or end it.
        while (battleRunning && !battlePause && frameTimeRemainder >= FrameSeconds)
        {
            frameTimeRemainder -= FrameSeconds;
            TryNextFrame();
        }
    }

    /// <summary>Computes frames without a clock until the battle is decided, waits for an answer, or has come to a frame.</summary>
    public void RunTo(int frame)
    {
        while (battleRunning && !battlePause && currentFrame < frame) UpdateNextFrame();
    }

    private void ResetClock()
    {
        frameSkipping = false;
        frameTimeRemainder = 0;
    }

    /// <summary>An error leaves the battle as it is, not ended: it can be taken up again from its record.</summary>
    private void TryNextFrame()
    {
        try
        {
            UpdateNextFrame();
        }
        catch (Exception error)
        {
            battleRunning = false;
            Host.Failed(error,
                $"Frame {currentFrame} of the battle {CurrentBattle?.BattleId} failed at {stepping?.GetType().Name} {stepping?.Id}.");
        }
    }

    private sealed class Switches
    {
        public bool Debug;
        public int DebugFrame, ReplayIteration;
    }
}
