namespace Orvane.Game.Engine.Media;

public static partial class SpriteDesignExtension
{
    private static readonly PerRun<EngineSprites> sprites = new(() => new(GameRun.Current.Stage));

    internal static EngineSprites All => sprites.Value;

    extension(SpriteDesign design)
    {
        /// <summary>The picture itself.</summary>
        public Sprite EngineSprite => All.Of(design);

        /// <summary>The picture came with the game, and no file is needed for it.</summary>
        public bool IsDrawn => All.HasDrawn(design);

        /// <summary>The picture's file stays in memory when the scene changes.</summary>
        public void Persist()
        {
            if (design.ImageFileId != 0 && FileManager.Instance.GetFileById(design.ImageFileId) is { } file)
                file.ShouldPersistTextureData = true;
        }
    }
}
