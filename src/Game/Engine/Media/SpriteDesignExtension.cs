namespace Orvane.Game.Engine.Media;

public static class SpriteDesignExtension
{
    private static readonly PerRun<DrawnSprites> Drawn = new(() => new(GameRun.Current.Stage));

    extension(SpriteDesign design)
    {
        /// <summary>The picture itself; none when the design has no picture yet.</summary>
        public Sprite? EngineSprite => Drawn.Value.Find(design.SpriteKey) ?? Drawn.Value.Find(design.SpriteId);
    }
}
