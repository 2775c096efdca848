using Orvane.Game.Entities.Crew;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>The gym: chooses what a crew member trains, who is set before the menu is shown.</summary>
public sealed class GymMenuPanel : MenuPanel
{
    public CharacterEntity? selectedCrew;
}
