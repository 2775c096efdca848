namespace Orvane.Game.Visuals.Background;

/// <summary>A piece of the sky that drifts by, comes back to its pool and drifts by again.</summary>
public sealed class BackgroundObject : Component
{
    private const float FadeSeconds = 3;

    public bool inUse;
    public SpriteDesign? picture;

    private float visible = 1;

    /// <summary>Not by a tween: they come every other second for as long as the game runs.</summary>
    public void FadeIn() => Show(0);

    public void DestroySelf()
    {
        inUse = false;
        Object.Active = false;
    }

    protected override void Update()
    {
        if (visible < 1) Show(Math.Min(1, visible + Stage.Clock.Delta / FadeSeconds));
    }

    private void Show(float share)
    {
        visible = share;
        Image image = Object.Get<Image>()!;
        image.Color = image.Color with { A = share };
    }
}
