namespace Orvane.Game.Store.Visitors;

/// <summary>Carries pictures past the player's ship, and comes again after a while.</summary>
public abstract class Blimp : Visitor
{
    private double returnsAt;
    private bool isDismissed, isUnderWay;

    protected override int Heading => -1;
    protected override int Side => -1;
    protected override float shipSpeed => 40;
    protected override bool IsWaiting => Stage.Clock.Now < returnsAt;
    protected override bool IsInHurry => isDismissed;

    /// <summary>The time until the blimp comes, in seconds.</summary>
    protected abstract float spawnDelay { get; }

    /// <summary>Leaves at once, until the next time.</summary>
    protected void Dismiss() => isDismissed = true;

    protected override void Update()
    {
        base.Update();
        if (IsWaiting || isUnderWay) return;
        isUnderWay = true;
        SoundManager.Instance.PlaySoundAt("engine.ogg", Box.WorldPosition);
    }

    protected override void Leave()
    {
        isDismissed = isUnderWay = false;
        returnsAt = Stage.Clock.Now + spawnDelay;
        Appear();
    }
}
