namespace Orvane.Game.Engine.Layer.Services;

/// <summary>The drawn pictures by name. One that was missing stays missing.</summary>
public static class SpriteController
{
    private static readonly PerRun<Dictionary<string, Sprite?>> _spriteCache = new(() => []);

    public static Sprite? GetSprite(string path)
    {
        if (!_spriteCache.Value.TryGetValue(path, out Sprite? sprite))
            _spriteCache.Value[path] = sprite = GameRun.Current.Stage.Sprites.Find(path);
        return sprite;
    }
}
