namespace Orvane.Game.Engine.Media;

public static partial class SpriteDesignExtension
{
    extension(SpriteDesign design)
    {
        /// <summary>Gives the picture up; it comes back when it is asked for.</summary>
        public void ClearEngineSpriteData() => All.Release(design);
    }
}
