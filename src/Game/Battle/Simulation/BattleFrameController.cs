using Orvane.Game.Battle.Ship;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// A battle, frame by frame. It knows its two ships, their records and its <see cref="Rules"/>, and nothing else: no clock, no
/// manager, no picture. The same record with the same commands goes the same way everywhere. What a player should see is told to
/// the <see cref="View"/>, and what the battle wants of the game around it goes to the <see cref="Host"/>.
/// </summary>
public sealed partial class BattleFrameController
{
    /// <summary>How many frames a second has.</summary>
    public const int FRAME_SIZE = BattleMath.FramesPerSecond;

    /// <summary>The frame that is computed; the first is 1.</summary>
    [Sync] public int currentFrame;

    /// <summary>The next ids of what is launched.</summary>
    [Sync] public int missileId = 1, stationMissileId = 1, recordCraftId = 1;

    /// <summary>The clock may run. Off before the battle and from the moment in which it is decided.</summary>
    [Sync] public bool battleRunning;

    /// <summary>The battle stands still, as while the player is asked something.</summary>
    [NoSync] public bool battlePause;

    [NoSync] public ShipBattleEntity? attackingShipEntity, defendingShipEntity;
    [NoSync] public StationEntity? supportStationShipEntity;

    [NoSync] public OvBattle? CurrentBattle { get; set; }

    /// <summary>What holds for this battle alone.</summary>
    [NoSync] public BattleRules Rules { get; private set; } = new();

    public BattleView View { get; set; } = BattleView.Silent;
    public BattleHost Host { get; set; } = BattleHost.Nobody;

    /// <summary>Frames from one strike of the hazard to the next; 0 for none.</summary>
    public int HazardIntervalFrames => Rules.HazardIntervalFrames;

    /// <summary>Binds the battle with its ships, which must have their rooms and their crew. There may be no station.</summary>
    public void InitFrameController(OvBattle battle, BattleRules rules, ShipBattleEntity attackingShip, ShipBattleEntity defendingShip,
        StationEntity? supportStation)
    {
        CurrentBattle = battle;
        Rules = rules;
        attackingShipEntity = attackingShip;
        defendingShipEntity = defendingShip;
        supportStationShipEntity = supportStation;
        BattleField field = BattleField.Of(attackingShip.OvShip?.ShipDesign, defendingShip.OvShip?.ShipDesign);
        attackingShip.Join(this, defendingShip, field.AttackersPlace);
        defendingShip.Join(this, attackingShip, field.DefendersPlace);
        PreloadBattle();
    }

    /// <summary>Gets the bound battle ready for its first frame: the attacker first, since each side reads the other.</summary>
    public void PrepareShips()
    {
        attackingShipEntity!.PrepareForBattle();
        defendingShipEntity!.PrepareForBattle();
        attackingShipEntity.CheckCollections();
        defendingShipEntity.CheckCollections();
    }

    public void StartBattle()
    {
        battleAlreadyEnded = false;
        gameOver = false;
        surrenderConfirmed = false;
        Outcome = OutcomeType.Playing;
        currentFrame = 1;
        randomGeneratorIndex = 0;
        ResetClock();
        battleRunning = true;
    }

    /// <summary>
    /// Computes one frame, also the one in which a flight ends the battle.
    /// Errors come out: whoever runs the clock stops the battle then.
    /// </summary>
    public void UpdateNextFrame()
    {
        if (!battleRunning || CurrentBattle == null) return;
        if (currentFrame > Rules.TimeLimit)
        {
            TimeoutEvent();
            return;
        }
        CheckSurrender();
        AddBattleCommandsForCurrentFrame();
        UpdateAllBattleObjectsFrames();
        CheckHazardWarning();
        MakeRevivedWhole();
        currentFrame++;
    }

    private void PreloadBattle()
    {
        escapeFrame = -1;
        replayPause = false;
        battlePause = false;
        InitializeRunningObjects();
        ArrangeReplayCommand();
    }

    private void CheckHazardWarning()
    {
        if (HazardIntervalFrames < 1 || Rules.HazardCategory == HazardCategory.Initial) return;
        int left = HazardIntervalFrames - currentFrame % HazardIntervalFrames;
        if (left <= 3 * FRAME_SIZE && left % FRAME_SIZE == 0) View.HazardNear();
    }
}
