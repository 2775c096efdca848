namespace Orvane.Game.Engine.Media;

/// <summary>Pictures leave the memory when the screen that needed them is gone. They come back when they are asked for.</summary>
public sealed partial class SpriteManager
{
    public void ClearEngineSpriteData() => SpriteDesignExtension.All.ReleaseAll();
}
