namespace Orvane.Game.Regional.League.Panels;

/// <summary>From where players come to the league's panel.</summary>
public enum LeaguePanelEntranceEnum
{
    None,
    ButtomRightButton,
}
