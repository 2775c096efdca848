namespace Orvane.Game.Visuals.Ship;

/// <summary>Lights the engines of a hull that is shown as a mere picture.</summary>
internal static class EngineFlames
{
    public static void Light(Image hull, Template flame)
    {
        // Pictures of hulls tell where their engines are: x, y and height of each.
        int[] engines = hull.Sprite?.Points.GetValueOrDefault("engines") ?? [];
        for (int i = 0; i + 2 < engines.Length; i += 3) flame.Create<Image>(hull.Object).Box.Offset = new(engines[i], -engines[i + 1]);
    }
}
