namespace Orvane.Game.Galaxy.Effects;

/// <summary>The orbit of a gift, which spins in and grows.</summary>
public sealed class GSGiftRotate : GSOrbit
{
    private const float UsualSpeed = 0.1f;

    public float InitSpeed = 15;

    protected override void OnEnable()
    {
        Vector2 size = Box.Scale;
        Box.Scale = default;
        Object.Grow(size, 1);
        Stage.Tweens.Value(Object, InitSpeed, UsualSpeed, 1.3f, value => speed = value).With(Ease.InOut);
        base.OnEnable();
    }
}
