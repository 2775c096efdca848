namespace Orvane.Game.Engine.Layer.Scenes;

/// <summary>The sounds that all menus have.</summary>
public interface GeneralSoundInterface
{
    void PlayMenuDismissSound();
    void PlayTapSound();
}
