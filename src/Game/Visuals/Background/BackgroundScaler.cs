namespace Orvane.Game.Visuals.Background;

/// <summary>Keeps a backdrop larger than the menus before it.</summary>
public sealed class BackgroundScaler : Component
{
    private const float Smallest = 1.2f;

    public Canvas mainCanvas = null!, backgroundCanvas = null!;

    protected override void Update()
    {
        Vector2 reference = backgroundCanvas.Reference;
        Box.Size = reference * Math.Max(Smallest, 2 * reference.X / mainCanvas.Reference.X);
    }
}
