namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The card of somebody whom the player may not own. Fill it, then show it.</summary>
public sealed class CharacterInfoPopupPanel : MenuPanel
{
    public void UpdateCharacterInfo(CharacterDesign characterDesign) => Pending.Note();
    public void UpdateCharacterInfo(OvCharacter character) => Pending.Note();
}
