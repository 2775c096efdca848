namespace Orvane.Game.Home.Scene.Hud;

/// <summary>What the display tells: call these after something has changed.</summary>
public partial class MainSceneUIManager
{
    /// <summary>The state of the ship, all resources and the whole inventory.</summary>
    public void UpdateAllResourcePanels() => UpdateAllResourcePanels(true);

    public void UpdateAllResourcePanels(bool refreshInventory) => Pending.Note();

    /// <summary>The bars of hull, shield and energy.</summary>
    public void UpdateStatusPanel() => Pending.Note();

    /// <summary>The player's name, level and fleet.</summary>
    public void UpdateInfoPanel() => Pending.Note();

    /// <summary>The player's portrait.</summary>
    public void UpdateUserIcon() => Pending.Note();

    /// <summary>How many objectives wait for their reward.</summary>
    public void UpdateCompletedAchievements() => Pending.Note();

    public void UpdateInboxMessageAvailable() => Pending.Note();
    public void UpdatePrivateMessageAvailable() => Pending.Note();

    /// <summary>How many rewards of the season wait.</summary>
    public void UpdateHeadquartersCounterText() => Pending.Note();

    /// <summary>The player has changed to another league.</summary>
    public void UpdateTopRightLeaguePlayerInfoRankChanged(OvLeague league, bool isUp) => Pending.Note();

    /// <summary>The way to the galaxy, or back from the fleet's starbase.</summary>
    public void CheckStationLogin() => Pending.Note();

    /// <summary>The buttons that depend on research.</summary>
    public void CheckResearches() => Pending.Note();

    /// <summary>Shows the button that fills up all ammunition if there is something to fill, and says whether.</summary>
    public bool CheckRearm() => Pending.Noted(false);

    /// <summary>The player can't be attacked for a time, which has changed.</summary>
    public void StartScheduleImmunityTimer() => Pending.Note();

    /// <summary>Shows the season points that the player has won since the last time.</summary>
    public void BattlePassProgressUpdate() => Pending.Note();

    /// <summary>The glow behind the season's screen.</summary>
    public void EnablePostProcessingEffect(bool enable) => Pending.Note();
}
