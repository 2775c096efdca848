namespace Orvane.Game.Visuals.Background;

/// <summary>Moves its object slowly to and fro, for ever.</summary>
public sealed class Drift : Component
{
    public Vector2 Way { get; set; }
    public float Seconds { get; set; } = 10;

    protected override void Start()
    {
        Vector2 home = Box.Offset;
        // Whole pixels only: a picture between two of them would shimmer.
        Stage.Tweens.Change(Object, Seconds, share => Box.Offset = Vector2.Round(home + Way * share)).With(Ease.InOut).Swinging();
    }
}
