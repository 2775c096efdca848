namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The profile of one of the player's crew members, who is set before the menu is shown.</summary>
public sealed class CharacterMenuPanel : MenuPanel
{
    public CharacterEntity? selectedCrew;
}
