namespace Orvane.Game.Regional.League.Panels;

/// <summary>The entrance to the league.</summary>
public sealed class ChinaLeagueNewMainPanel : MenuPanel
{
    /// <summary>From where the player came here.</summary>
    public LeaguePanelEntranceEnum entranceType;

    /// <summary>Takes the player to the game that they have chosen.</summary>
    public void SetGotoLeagueSceneAction(Action<ChinaLeagueGameType>? action) => Pending.Note();
}
