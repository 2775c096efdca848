/*
 * Sizes the box anew on each update, so it follows changes in the reference size of either canvas.
 */
namespace Orvane.Game.Visuals.Background;

/// <summary>Keeps a backdrop larger than the menus before it.</summary>
public sealed class BackgroundScaler : Component
{
    private const float Smallest = 1.2f;

    public Canvas? mainCanvas, backgroundCanvas;

    protected override void Update()
    {
        if (mainCanvas == null || backgroundCanvas == null) return;
        Vector2 reference = backgroundCanvas.Reference;
        // With both references 1000 wide the factor is 2; with a main canvas of 2000 it would be
        // 1, so 1.2 applies.
        Box.Size = reference * Math.Max(Smallest, 2 * reference.X / mainCanvas.Reference.X);
    }
}
