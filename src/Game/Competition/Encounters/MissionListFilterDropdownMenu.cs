using Orvane.Game.Adventure.Missions;

namespace Orvane.Game.Competition.Encounters;

/// <summary>Chooses what the galaxy map's mission list shows, a cell for each <see cref="MissionListType"/>.</summary>
public sealed class MissionListFilterDropdownMenu : DropdownMenu
{
    /// <summary>Opens at the chosen cell, also when the list is open already.</summary>
    public override void OpenPanel(Vector2 CellWorldSpacePos, Rect CellRect, int currentSelectedIndex, float verticalModifier = 0)
    {
        Pending.Note();
        SetCurrentIndex(currentSelectedIndex);
    }
}
