/*
 * Forwards each reward text, its parsed entries and its result amounts to a holder of its own, so
 * the properties here keep no state themselves. A text comes in through its wired property, and
 * the entries and amounts are then read from the same holder. InitializeLegendaryResult, in
 * another part of the class, works on the attacker's win alone: it weighs the text, hands it to
 * Replace, and only then copies the amounts into the LegendaryResult. That order matters, since
 * amounts read before Replace would belong to the unweighed rewards.
 */
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Records.Battle;

/// <summary>
/// What each side gets or loses, by the outcome. The texts are reward
/// entries; the results are their sums, to which the game may add a bonus.
/// </summary>
public sealed partial class OvBattle
{
    /// <summary>
    /// The holders are made with the battle and can't be exchanged, so new rewards must go into the
    /// existing one, through its Text or Replace. Text, entries and amounts of one outcome must
    /// stay on the same holder, or they would disagree.
    /// </summary>
    private readonly BattleRewards attackerWin = new(), attackerBaseWin = new(), attackerLose = new(),
        defenderWin = new(), defenderLose = new();

    /// <summary>
    /// The wire name is given because the property of that name is the parsed array. A legendary
    /// battle starts its weighing from this text; in a replay the text passes through unchanged.
    /// </summary>
    [Wire("AttackerWinRewards")] public string AttackerWinRewardsString { get => attackerWin.Text; set => attackerWin.Text = value; }
    /// <summary>
    /// A separate holder, so the legendary weighing of the attacker's win leaves these rewards as
    /// they were.
    /// </summary>
    [Wire("AttackerBaseWinRewards")] public string AttackerBaseWinRewardsString
    {
        get => attackerBaseWin.Text;
        set => attackerBaseWin.Text = value;
    }
    [Wire("AttackerLoseRewards")] public string AttackerLoseRewardsString { get => attackerLose.Text; set => attackerLose.Text = value; }
    [Wire("DefenderWinRewards")] public string DefenderWinRewardsString { get => defenderWin.Text; set => defenderWin.Text = value; }
    [Wire("DefenderLoseRewards")] public string DefenderLoseRewardsString { get => defenderLose.Text; set => defenderLose.Text = value; }

    /// <summary>
    /// There is no setter: entries change only through the holder, never by assigning an array.
    /// </summary>
    public OvResourceGroup[] AttackerWinRewards => attackerWin.Entries;
    /// <summary>
    /// Below a full share, Weigh drops mineral and gas entries altogether: at 50 percent they
    /// aren't halved but missing from the text given to Replace.
    /// </summary>
    public int AttackerWinMineralsResult { get => attackerWin.Minerals; set => attackerWin.Minerals = value; }
    public int AttackerWinGasResult { get => attackerWin.Gas; set => attackerWin.Gas = value; }
    public int AttackerWinRidudivResult { get => attackerWin.Ridudiv; set => attackerWin.Ridudiv = value; }
    /// <summary>
    /// LegendaryResult has no counterpart for supply or score, so these two stay on the battle
    /// alone.
    /// </summary>
    public int AttackerWinSupplyResult { get => attackerWin.Supply; set => attackerWin.Supply = value; }
    public int AttackerWinScoreResult { get => attackerWin.Score; set => attackerWin.Score = value; }
    /// <summary>
    /// Experience survives a partial share, cut to a whole number: 101 at 50 percent becomes 50,
    /// and a part below 1 leaves no entry.
    /// </summary>
    public int AttackerWinXPResult { get => attackerWin.XP; set => attackerWin.XP = value; }

    public OvResourceGroup[] AttackerBaseWinRewards => attackerBaseWin.Entries;
    public int AttackerBaseWinMineralsResult { get => attackerBaseWin.Minerals; set => attackerBaseWin.Minerals = value; }
    public int AttackerBaseWinGasResult { get => attackerBaseWin.Gas; set => attackerBaseWin.Gas = value; }
    public int AttackerBaseWinRidudivResult { get => attackerBaseWin.Ridudiv; set => attackerBaseWin.Ridudiv = value; }
    public int AttackerBaseWinSupplyResult { get => attackerBaseWin.Supply; set => attackerBaseWin.Supply = value; }
    public int AttackerBaseWinScoreResult { get => attackerBaseWin.Score; set => attackerBaseWin.Score = value; }
    public int AttackerBaseWinXPResult { get => attackerBaseWin.XP; set => attackerBaseWin.XP = value; }

    public OvResourceGroup[] AttackerLoseRewards => attackerLose.Entries;
    public int AttackerLoseMineralsResult { get => attackerLose.Minerals; set => attackerLose.Minerals = value; }
    public int AttackerLoseGasResult { get => attackerLose.Gas; set => attackerLose.Gas = value; }
    public int AttackerLoseRidudivResult { get => attackerLose.Ridudiv; set => attackerLose.Ridudiv = value; }
    public int AttackerLoseSupplyResult { get => attackerLose.Supply; set => attackerLose.Supply = value; }
    public int AttackerLoseScoreResult { get => attackerLose.Score; set => attackerLose.Score = value; }
    public int AttackerLoseXPResult { get => attackerLose.XP; set => attackerLose.XP = value; }

    public OvResourceGroup[] DefenderWinRewards => defenderWin.Entries;
    public int DefenderWinMineralsResult { get => defenderWin.Minerals; set => defenderWin.Minerals = value; }
    public int DefenderWinGasResult { get => defenderWin.Gas; set => defenderWin.Gas = value; }
    public int DefenderWinRidudivResult { get => defenderWin.Ridudiv; set => defenderWin.Ridudiv = value; }
    public int DefenderWinSupplyResult { get => defenderWin.Supply; set => defenderWin.Supply = value; }
    public int DefenderWinScoreResult { get => defenderWin.Score; set => defenderWin.Score = value; }
    public int DefenderWinXPResult { get => defenderWin.XP; set => defenderWin.XP = value; }

    public OvResourceGroup[] DefenderLoseRewards => defenderLose.Entries;
    public int DefenderLoseMineralsResult { get => defenderLose.Minerals; set => defenderLose.Minerals = value; }
    public int DefenderLoseGasResult { get => defenderLose.Gas; set => defenderLose.Gas = value; }
    public int DefenderLoseRidudivResult { get => defenderLose.Ridudiv; set => defenderLose.Ridudiv = value; }
    public int DefenderLoseSupplyResult { get => defenderLose.Supply; set => defenderLose.Supply = value; }
    public int DefenderLoseScoreResult { get => defenderLose.Score; set => defenderLose.Score = value; }
    public int DefenderLoseXPResult { get => defenderLose.XP; set => defenderLose.XP = value; }
}
