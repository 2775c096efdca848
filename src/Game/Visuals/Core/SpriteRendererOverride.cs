namespace Orvane.Game.Visuals.Core;

/// <summary>The color of a picture as it is apart from what the groups above do to it.</summary>
public static class SpriteRendererOverride
{
    public static Color GetColor(SceneObject? spriteObject) => spriteObject?.Get<Drawable>()?.Color ?? Color.White;

    public static void SetColor(SceneObject? spriteObject, Color color)
    {
        spriteObject?.Get<Drawable>()?.Color = color;
    }

    public static void SetColor(SceneObject? spriteObject, float r, float g, float b, float a) => SetColor(spriteObject, new(r, g, b, a));

    public static void SetAlpha(SceneObject? spriteObject, float alpha) =>
        SetColor(spriteObject, GetColor(spriteObject) with { A = alpha });
}
