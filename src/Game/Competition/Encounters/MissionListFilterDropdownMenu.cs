namespace Orvane.Game.Competition.Encounters;

/// <summary>Chooses what the galaxy map's mission list shows.</summary>
public sealed class MissionListFilterDropdownMenu : DropdownMenu;
