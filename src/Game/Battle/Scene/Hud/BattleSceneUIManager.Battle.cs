using System.Globalization;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>Both ships' state: the attacker is always on the left. Power and rooms are those of the player's side.</summary>
public sealed partial class BattleSceneUIManager
{
    /// <summary>The whole display.</summary>
    public SceneObject battleUILayer = null!;

    public ShipPlate playerPlate = null!, enemyPlate = null!;
    public Text battleTimeLeft = null!, escapeChanceText = null!, aimHint = null!;
    public PowerRack energyBarFrame = null!;
    public SceneObject energyCriticalBarIcon = null!;

    public SceneObject? debugUnpauseButton;


    private const int AlarmSeconds = 20;
    private const double CriticalPower = 1 / 3.0;

    private static readonly Color critical = new(1, 0, 0);

    private ShipBattleEntity attacker = null!, defender = null!;

    /// <summary>The player's side.</summary>
    public ShipBattleEntity uiShipEntity { get; private set; } = null!;

    private BattleFrameController Frames => attacker.battle;
    private bool IsReplay => Frames.Rules.IsReplay;

    /// <summary>A challenge can leave the ship to its own orders.</summary>
    private bool MayCommand => !IsReplay && Frames.CurrentBattle?.ChallengeDesign is not { IsManualCommandEnabled: false };

    /// <summary>Once, when both ships stand.</summary>
    public void InitializeUI(ShipBattleEntity attackingShip, ShipBattleEntity defendingShip)
    {
        attacker = attackingShip;
        defender = defendingShip;
        uiShipEntity = ShipManager.Instance.playerOvShip is { ShipId: not 0 and var own } && own == defender.OvShip?.ShipId ? defender : attacker;
        OvBattle? battle = Frames.CurrentBattle;
        playerPlate.Show(attacker, battle?.AttackingAllianceName);
        enemyPlate.Show(defender, battle?.DefendingAllianceName);

        Follow(() => Math.Max(0, Frames.Rules.TimeLimit - Frames.currentFrame) / BattleFrameController.FRAME_SIZE, ShowTime);
        Follow(() => attacker.GetEscapeProbability(defender), chance => escapeChanceText.Value = IsReplay ? "Back".Translate() : $"{"ESCAPE".Translate()}: {chance}%");
        Follow(() => Aiming != null, isAiming => aimHint.Object.Active = isAiming);
        ShowPower();
        ShowWeapons();
        ShowControls();
        ShowCrew();
    }

    private void ShowTime(int secondsLeft)
    {
        battleTimeLeft.Value = $"{secondsLeft / 60}:{secondsLeft % 60:00}";
        if (secondsLeft <= AlarmSeconds && Frames.battleRunning && !Configuration.Instance.BattleAlarmDisabled) AlertController.ShowAlarm();
    }

    private void ShowPower()
    {
        int most = uiShipEntity.OvShip?.MaxPower ?? 0;
        energyBarFrame.Build(most);
        Follow(() => (Free: uiShipEntity.TotalPowerAvailable, Made: uiShipEntity.TotalPowerGenerated), power =>
        {
            bool isCritical = most > 0 && power.Made <= most * CriticalPower;
            energyCriticalBarIcon.Active = isCritical;
            energyBarFrame.Fill(power.Free, power.Made, isCritical ? critical : Color.White);
        });
    }
}
