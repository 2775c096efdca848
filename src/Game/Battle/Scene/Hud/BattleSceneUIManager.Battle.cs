namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What the battle tells the player while it runs. Nothing here tells the battle anything but commands.</summary>
public sealed partial class BattleSceneUIManager
{
    public SceneObject? replayOptionsPanel, debugUnpauseButton;

    /// <summary>The crew member that the player has selected.</summary>
    public SceneObject? selectedCrew;

    /// <summary>The view is at the attacker's ship.</summary>
    public bool viewingPlayerShip;

    /// <summary>How fast battles run at first, and from which level of the player on.</summary>
    public int defaultCombatSpeed = 2, battleAccelerationLeve = 5;

    public void UpdateBattleUI(int timeLimit, int currentFrame) => Pending.Note();
    public void UpdateStatusUI(ShipBattleEntity shipEntity) => Pending.Note();
    public void UpdatePlayerStatusUI() => Pending.Note();
    public void UpdateEnemyStatusUI() => Pending.Note();

    /// <summary>In seconds.</summary>
    public void ShowHazardEffect(float lifeTime) => Pending.Note();

    /// <summary>Hears the pointer on the crew of both ships.</summary>
    public void CrewMouseEvent(SceneObject crew, PointerMoment type, PointerEvent data) => Pending.Note();

    public void CancelCrewTarget() => Pending.Note();

    /// <summary>Lets go of all that the player was about to do.</summary>
    public void ClearInputUI() => Pending.Note();

    public void SetBattleButtonsState(bool state) => Pending.Note();
    public void ToggleBattleControls(bool state) => Pending.Note();
    public void SetChatUIState(bool state) => Pending.Note();
}
