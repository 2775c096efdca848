namespace Orvane.Game.Entities.Crew.Signs;

/// <summary>A bubble above a crew member with a picture in it, which may move.</summary>
public abstract class EmojiBubbleBase : Component
{
    public SceneObject icon = null!;

    public void SetEmojiIcon(SpriteDesign? emojiSprite) => icon.SetImageSprite(emojiSprite);
    public abstract void StopAnimation();
    public abstract void SetAnimation(OvAnimation animation);
    public void DestroyBubble() => Object.Destroy();
}
