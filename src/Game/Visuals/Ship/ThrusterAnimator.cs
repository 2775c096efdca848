namespace Orvane.Game.Visuals.Ship;

/// <summary>The flame of a ship's thruster in the world. The first object below it carries the flame.</summary>
public sealed partial class ThrusterAnimator : FlameAnimator
{
    /// <summary>How far the flame reaches into its nozzle.</summary>
    private const float InNozzle = 10;

    /// <summary>The width of a particle, whatever the scale of the thruster.</summary>
    public float particleSize;

    protected override Image? Flame => Object.Children is [var flame, ..] ? flame.Get<Image>() : null;

    /// <summary>The particles go below the parent. In the intro the flame waits.</summary>
    public void Initialize(bool isIntroScene, SceneObject parent)
    {
        Light();
        if (Flame is { Sprite: { } picture } flame) flame.Box.Position = new(-picture.Source.Width / 2 + InNozzle, 0);
        IsBurning = !isIntroScene;
        if (isIntroScene) return;
        Particles exhaust = CreateExhaust("ThrusterParticles", parent);
        exhaust.Area = new(2 * animationDist);
        Matrix3x2 place = exhaust.Box.ToRoot;
        exhaust.Grain = new(particleSize / (exhaust.Sprite?.Source.Width ?? 1) / new Vector2(place.M11, place.M12).Length());
    }
}
