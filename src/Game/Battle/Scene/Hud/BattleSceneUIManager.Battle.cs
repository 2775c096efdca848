using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Crew;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>Both ships' state: the attacker is always on the left. Power and rooms are those of the player's side.</summary>
public sealed partial class BattleSceneUIManager
{
    /// <summary>The whole display.</summary>
    public SceneObject battleUILayer = null!;

    public WeaponListManager weaponListManager = null!;
    public WeaponsAmmoSelectionPanel weaponsAmmoSelectionPanel = null!;
    public CrewSidebarMenu crewSidebarMenu = null!;
    public ShipPlate playerPlate = null!, enemyPlate = null!;
    public Text battleTimeLeft = null!, escapeChanceText = null!;
    public PowerRack energyBarFrame = null!;
    public SceneObject powerPanel = null!, energyCriticalBarIcon = null!;

    public SceneObject? debugUnpauseButton;

    private const int AlarmSeconds = 20;
    private const double CriticalPower = 1 / 3.0;

    private static readonly Color critical = ColorHelper.Red;

    /// <summary>Below these shares of its power a ship is hurt, in danger, critical and nearly dead.</summary>
    private static readonly (float Share, Color Color)[] marks =
        [(0.75f, new(0.4f, 0.9f, 0.4f)), (0.5f, new(1, 0.8f, 0.2f)), (0.33333337f, critical), (0.25f, new(0.5f, 0, 0))];

    private ShipBattleEntity attacker = null!, defender = null!;

    /// <summary>The ship on the player's side.</summary>
    public ShipBattleEntity uiShipEntity { get; private set; } = null!;

    private BattleFrameController Frames => attacker.battle;
    private bool IsReplay => Frames.Rules.IsReplay;

    /// <summary>The present frame has yet to be fought.</summary>
    private int SecondsLeft => (Frames.Rules.TimeLimit - Frames.currentFrame + 1) / BattleFrameController.FRAME_SIZE;

    /// <summary>
    /// A challenge can leave the ship to its own orders, and so does a league. A battle that was broken off goes on as it was.
    /// </summary>
    public bool MayCommand => !IsReplay && !IsLeftAlone && My.Place.Battles.Commands && BattleManager.unfinalizedBattle == null;

    private bool IsLeftAlone => Frames.CurrentBattle?.ChallengeDesign is { IsManualCommandEnabled: false };

    /// <summary>Captains see their own rooms' controls, also while they watch a battle of theirs.</summary>
    public bool ShowsControls => !IsLeftAlone && My.ShipIfAny != null
        && (uiShipEntity.IsOwn || BattleManager.Plan.replayViewerUserId != 0 || My.User.IsAdmin);

    /// <summary>Weapons have keys where the player commands a battle, other than a challenge.</summary>
    internal bool HasWeaponKeys => MayCommand && Frames.CurrentBattle?.ChallengeDesign == null;

    internal bool TakesWeaponKeys => uiShipEntity is not null && HasWeaponKeys && Frames.Outcome == OutcomeType.Playing && !IsPowerLocked;

    /// <summary>Call it once, when both ships stand.</summary>
    public void InitializeUI(ShipBattleEntity attackingShip, ShipBattleEntity defendingShip)
    {
        attacker = attackingShip;
        defender = defendingShip;
        uiShipEntity = SideOf(attackingShip, defendingShip);
        OvBattle? battle = Frames.CurrentBattle;
        playerPlate.Show(attacker, battle?.AttackingAllianceName, battle?.AttackingOvUser);
        enemyPlate.Show(defender, battle?.DefendingAllianceName, battle?.DefendingOvUser);

        Follow(() => SecondsLeft, seconds => battleTimeLeft.Value = $"{seconds / 60}:{seconds % 60:00}");
        Follow(() => attacker.GetEscapeProbability(defender), chance => escapeChanceText.Value = IsReplay ? "BACK".Translate()
            : My.Place.Battles.Escapes ? $"{"ESCAPE".Translate()}: {chance.Percent()}" : "投降".Translate());
        ShowHints();
        ShowHazard();
        ShowPower();
        weaponListManager.InitializeUI(uiShipEntity.battleRooms);
        ShowControls();
        FreeWeapons();
        crewSidebarMenu.Object.Active = ShowsControls && battle is not { IsAIBattle: true };
        crewSidebarMenu.Reload(attacker.characterEntities.OfType<CharacterBattleEntity>());
        foreach (CharacterEntity member in uiShipEntity.characterEntities) member.touchAble = MayCommand;
        ShowStaff();
    }

    /// <summary>
    /// The player's ship, or that of the player whose recorded battle it is. Who hasn't attacked has been attacked, also as a member of the
    /// starbase's fleet.
    /// </summary>
    public static ShipBattleEntity SideOf(ShipBattleEntity attacker, ShipBattleEntity defender) =>
        defender.IsOwn || (BattleManager.Plan.replayViewerUserId is not 0 and var viewer && attacker.OvShip?.UserId != viewer)
            ? defender : attacker;

    /// <summary>In each frame, because the alarm of a hit ends meanwhile.</summary>
    private void WarnOfEnd()
    {
        if (SecondsLeft <= AlarmSeconds && Frames.battleRunning && !Configuration.Instance.BattleAlarmDisabled) AlertController.ShowAlarm();
    }

    private void ShowPower()
    {
        powerPanel.Active = ShowsControls || Frames.CurrentBattle?.ChallengeDesign != null;
        int most = uiShipEntity.OvShip?.MaxPower ?? 0;
        energyBarFrame.Build(most);
        foreach ((float share, Color color) in marks) energyBarFrame.Mark(share, color);
        Follow(() => (Free: uiShipEntity.TotalPowerAvailable, Made: uiShipEntity.TotalPowerGenerated), power =>
        {
            bool isCritical = most > 0 && power.Made <= most * CriticalPower;
            energyCriticalBarIcon.Active = isCritical;
            energyBarFrame.Fill(power.Free, power.Made, isCritical ? critical : Color.White);
        });
    }
}
