namespace Orvane.Game.Entities.Crew.Menus;

/// <summary>A crew member in a menu.</summary>
public class CharacterUIEntity : CharacterEntity
{
    /// <summary>The player has not looked at the member yet.</summary>
    public SceneObject? newMarker;

    public override bool IsUI => true;

    /// <summary>Turns from a black shape into itself.</summary>
    public void FadeBlackToWhite(float borderFadeTime, float partFadeTime) => Pending.Note();

    public void PlayWhiteTransformAnimation() => Pending.Note();
}
