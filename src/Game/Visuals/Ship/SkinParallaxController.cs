namespace Orvane.Game.Visuals.Ship;

/// <summary>A skin that drifts over the hull without end: two pictures side by side that take turns.</summary>
public sealed class SkinParallaxController : Component
{
    private const int ShortestPass = 25, LongestPass = 44;

    public SceneObject parallax01 = null!, parallax02 = null!;

    /// <summary>The size of the hull.</summary>
    public Vector2 refShipSize;

    private Tween? pass;

    public void UpdateSprite(SpriteDesign? spriteDesign)
    {
        foreach (SceneObject layer in new[] { parallax01, parallax02 })
        {
            layer.SetImageSprite(spriteDesign);
            layer.Box.Size = refShipSize;
            layer.Box.Scale = Vector2.One;
        }
        RefreshAnimate();
    }

    public void UpdateMaterial(Material? material)
    {
        foreach (SceneObject layer in new[] { parallax01, parallax02 }) layer.Get<Image>()!.Material = material;
    }

    /// <summary>Takes the first picture off the hull and brings the second one, in one pass.</summary>
    public void RefreshAnimate()
    {
        StopCurrentAnimate();
        pass = Stage.Tweens.Change(Object, Random.Shared.Next(ShortestPass, LongestPass + 1), share =>
        {
            parallax01.Box.Position = new(-refShipSize.X * share, 0);
            parallax02.Box.Position = new(refShipSize.X * (1 - share), 0);
        }).With(Ease.InOut).Then(() =>
        {
            (parallax01, parallax02) = (parallax02, parallax01);
            RefreshAnimate();
        });
    }

    public void StopCurrentAnimate() => pass?.Stop();

    /// <summary>Hulls open and close as the camera comes and goes.</summary>
    protected override void OnEnable()
    {
        if (pass != null) RefreshAnimate();
    }

    protected override void OnDisable() => StopCurrentAnimate();
}
