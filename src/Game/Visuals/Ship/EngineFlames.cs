namespace Orvane.Game.Visuals.Ship;

/// <summary>Lights the engines of a hull that is shown as a mere picture.</summary>
internal static class EngineFlames
{
    /// <summary>Gives back what burns now.</summary>
    public static List<SceneObject> Light(Image hull, Template flame)
    {
        // Pictures of hulls tell where their engines are: x, y and height of each.
        int[] engines = hull.Sprite?.Points.GetValueOrDefault("engines") ?? [];
        List<SceneObject> flames = [];
        for (int i = 0; i + 2 < engines.Length; i += 3)
        {
            flames.Add(flame.Create(hull.Object));
            flames[^1].Box.Offset = new(engines[i], -engines[i + 1]);
        }
        return flames;
    }
}
