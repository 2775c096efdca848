namespace Orvane.Game.Engine.Media.Animations;

/// <summary>Whether a thing of a pool is out. One that came back rests for a second before it can go again.</summary>
public struct PoolUse
{
    private const double SecondsOfRest = 1;

    private double restsUntil;

    public bool InUse { get; set; }

    public readonly bool CanReuse => !InUse && Now >= restsUntil;

    private static double Now => GameRun.Current.Stage.Clock.Now;

    public void Release()
    {
        InUse = false;
        restsUntil = Now + SecondsOfRest;
    }
}
