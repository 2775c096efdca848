/*
 * Loads a sprite by its id and puts it on the particles of the same object once the picture has
 * arrived.
 */
namespace Orvane.Game.Entities.Ship.Skins;

/// <summary>Gives the particles on its object the skin's picture.</summary>
public sealed class MetaTextureUpdate : MetaSkinBehaviour
{
    private int wanted;

    public override void UpdateMetaBehaviour(ItemDesignMetadata metadata) => PreloadTexture(metadata.MetaSpriteId);

    public void PreloadTexture(int spriteId)
    {
        if (SpriteManager.Instance.GetSpriteById(spriteId) is not { } design) return;
        wanted = spriteId;
        SkinPictures.Load(design, picture =>
        {
            // Answers can come late: after requests for 5 and then 7, the one for 5 finds 7 in
            // wanted and is dropped.
            if (wanted == spriteId && this.Exists() && picture != null && Object.Get<Particles>() is { } particles)
                particles.Sprite = picture;
        });
    }
}
