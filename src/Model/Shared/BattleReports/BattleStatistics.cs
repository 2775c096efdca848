/*
 * Answers questions about a finished count of a battle and works out conditions written in terms
 * of them. Most questions pick a ship with ReportForContext, which the derived class supplies, and
 * then count or sum over its rooms, crew, modules or crafts. Won and lost items, outcome and
 * length are held here because they belong to the battle and not to one ship. Eval hands the text
 * and this object to BattleConditions, then has a Parser compute the number; EvalInt rounds that
 * up. Hit points are summed in hundredths and converted once, at the end.
 */
using Orvane.Model.Rules;
using Orvane.Model.Rules.Expressions;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Helper;
using Key = System.Text.Json.Serialization.JsonPropertyNameAttribute;

namespace Orvane.Model.Shared.BattleReports;

/// <summary>
/// What can be asked about a battle. Answers are in whole points and seconds, rounded up; a missing id gives 0. The conditions of
/// tasks are written in terms of these questions.
/// </summary>
public abstract class BattleStatistics
{
    /// <summary>Which ship a question is about. <see cref="None"/> means the defender, too.</summary>
    public enum ReportContext
    {
        None,
        AttackingShip,
        DefendingShip,
    }

    /// <summary>What the attacker won, by item design.</summary>
    [Key("c")] public Dictionary<string, long> winItems { get; set; } = [];

    /// <summary>What the attacker lost, by item design.</summary>
    [Key("d")] public Dictionary<string, long> loseItems { get; set; } = [];

    /// <summary>
    /// One value for the whole battle, told from the attacker's side; BattleReport.SeenByDefender
    /// turns it round along with the ships.
    /// </summary>
    [Key("e")] public OutcomeType battleOutcome { get; set; }
    [Key("f")] public int lastFrame { get; set; }

    /// <summary>
    /// The id is looked up as text and not parsed, so "7" finds what BattleReport logged for design
    /// 7 but "07" doesn't. Null is caught first, because a dictionary throws on a null key.
    /// </summary>
    public long GetItemsWonOfItemDesign(string? requirementObjectId) =>
        requirementObjectId == null ? 0 : winItems.GetValueOrDefault(requirementObjectId);

    public long GetItemsLostOfItemDesign(string? requirementObjectId) =>
        requirementObjectId == null ? 0 : loseItems.GetValueOrDefault(requirementObjectId);

    /// <summary>
    /// Each matching room adds 1, so the sum is their number. Only the type is compared, so rooms
    /// in the ship's store count as well.
    /// </summary>
    public long RoomsOfType(string? requirementObjectId, ReportContext context) => RoomsOfType(requirementObjectId, context, _ => 1);

    /// <summary>
    /// The flag means destroyed at least once, so a room that was repaired afterwards still counts.
    /// </summary>
    public long DestroyedRoomsOfType(string? requirementObjectId, ReportContext context) =>
        RoomsOfType(requirementObjectId, context, room => room.isDestroyed ? 1 : 0);

    public long RoomActivationsOfType(string? requirementObjectId, ReportContext context) =>
        RoomsOfType(requirementObjectId, context, room => room.activations);

    /// <summary>
    /// The category is held as a number, so the id is parsed before it is compared.
    /// </summary>
    public long RoomsOfCategory(string? requirementObjectId, ReportContext context) =>
        requirementObjectId == null
            ? 0 : ReportForContext(context).Rooms.Count(room => room.roomCategory == requirementObjectId.ToNumber());

    public long DestroyedRoomsOfCategory(string? requirementObjectId, ReportContext context) =>
        requirementObjectId == null
            ? 0 : ReportForContext(context).Rooms.Count(room => room.isDestroyed && room.roomCategory == requirementObjectId.ToNumber());

    /// <summary>The number of active collections; with an id, whether that one is.</summary>
    public long ActiveCrewCollection(string? requirementObjectId, ReportContext context)
    {
        // A wanted id of 0 matches any collection. With active members of collections 3, 3 and 5,
        // Distinct leaves two, so 0 gives 2, 3 gives 1 and 4 gives 0.
        int wanted = requirementObjectId.ToNumber();
        return ReportForContext(context).Characters.Where(member =>
            member.isInActiveCollection && (wanted == 0 || wanted == member.collectionDesignId))
            .Select(member => member.collectionDesignId).Distinct().Count();
    }

    /// <summary>
    /// Counts members and not uses: one who used the ability five times adds 1.
    /// </summary>
    public long CrewActivationsOfAbilityType(string? requirementObjectId, ReportContext context, bool isAndroid) =>
        requirementObjectId == null ? 0
        : Crew(context, isAndroid)
            .Count(member => member.abilityTriggered && (int)member.specialAbilityType == requirementObjectId.ToNumber());

    public long CloakCount(ReportContext context) => ReportForContext(context).cloakCount;
    /// <summary>
    /// Summed before rounding: two rooms with 150 hundredths each make 3 points, where rounding
    /// each room would make 4.
    /// </summary>
    public long RepairedRoomHp(ReportContext context) => Points(ReportForContext(context).Rooms.Sum(room => room.repairedHp));
    /// <summary>
    /// Adds up teleports, so one member who went three times gives 3.
    /// </summary>
    public long TeleportedCrew(ReportContext context, bool isAndroid) => Crew(context, isAndroid).Sum(member => member.teleports);
    public long CrewDeaths(ReportContext context, bool isAndroid) => Crew(context, isAndroid).Count(member => member.isDead);
    public long HealedCrewHp(ReportContext context, bool isAndroid) => Points(Crew(context, isAndroid).Sum(member => member.healedHp));
    public long CrewDamage(ReportContext context, bool isAndroid) => Points(Crew(context, isAndroid).Sum(member => member.damageHp));
    public long ModulesDamage(ReportContext context) => Points(ReportForContext(context).Modules.Sum(module => module.damageHp));
    public long ModulesDestroyed(ReportContext context) => ReportForContext(context).Modules.Count(module => module.isDestroyed);
    /// <summary>
    /// Reads the crafts' own reports, whereas CraftsUsed adds up the counters of the rooms that
    /// launched them.
    /// </summary>
    public long CraftsDestroyed(ReportContext context) => ReportForContext(context).Crafts.Count(craft => craft.isDestroyed);
    public long CraftAttacks(ReportContext context) => ReportForContext(context).Crafts.Sum(craft => craft.attacks);
    public long ShieldDamage(ReportContext context) => Points(ReportForContext(context).shieldDamage);
    public long HullDamage(ReportContext context) => Points(ReportForContext(context).hullDamage);
    /// <summary>
    /// Covers the damage noted for rooms; hull and shield have their own totals.
    /// </summary>
    public long SystemDamage(ReportContext context) => Points(ReportForContext(context).Rooms.Sum(room => room.damageHp));
    public long CraftDamage(ReportContext context) => Points(ReportForContext(context).Crafts.Sum(craft => craft.damageHp));
    /// <summary>
    /// Adds the frames of all the ship's rooms, so two rooms disabled at the same time count twice.
    /// The cast to double keeps the part of a second that RoundedUp needs.
    /// </summary>
    public long EMPDuration(ReportContext context) =>
        RoundedUp(ReportForContext(context).Rooms.Sum(room => room.empDuration) / (double)BattleMath.FramesPerSecond);

    /// <summary>Both ships have the same outcome, and the same time, which isn't rounded up.</summary>
    public long BattleOutcome(ReportContext context) => (long)battleOutcome;

    /// <summary>
    /// Integer division drops a second that has begun but isn't full.
    /// </summary>
    public long BattleTime(ReportContext context) => lastFrame / BattleMath.FramesPerSecond;

    /// <summary>
    /// A maximum of 0 gives 0 instead of a division by zero. Rounding up keeps a ship that is
    /// barely alive above 0: 1 of 1000 is 0.1 percent and gives 1. More than the maximum, such as
    /// 1200 of 1000, gives 100.
    /// </summary>
    public long ShipHPPercentage(ReportContext context) =>
        ReportForContext(context) is { maxShipHp: not 0 } ship ? Math.Min(100, RoundedUp(ship.currentShipHp / ship.maxShipHp * 100)) : 0;

    public long ShipHPAbsolute(ReportContext context) => Points(ReportForContext(context).currentShipHp);
    /// <summary>
    /// This and the five questions below add up counters kept by the rooms, not entries in the
    /// missile or craft maps.
    /// </summary>
    public long MissilesUsed(ReportContext context) => ReportForContext(context).Rooms.Sum(room => room.missilesUsed);
    public long CraftsUsed(ReportContext context) => ReportForContext(context).Rooms.Sum(room => room.craftsUsed);
    public long AndroidsUsed(ReportContext context) => ReportForContext(context).Rooms.Sum(room => room.androidsUsed);
    public long MissilesDeployed(ReportContext context) => ReportForContext(context).Rooms.Sum(room => room.missilesDeployed);
    public long CraftsDeployed(ReportContext context) => ReportForContext(context).Rooms.Sum(room => room.craftsDeployed);
    public long AndroidsDeployed(ReportContext context) => ReportForContext(context).Rooms.Sum(room => room.androidsDeployed);
    public long MissileDodges(ReportContext context) => ReportForContext(context).missileDodges;
    public long StartingCrews(ReportContext context) => ReportForContext(context).totalStartingCrews;

    /// <summary>Always the attacker's: only they give commands.</summary>
    public long ManualCommandCount(ReportContext context) => ReportForContext(ReportContext.AttackingShip).manualCommandCount;

    /// <summary>
    /// The value of a task's condition, such as "battleoutcome==1 and
    /// count(enemydestroyedroomsoftype:3)>=2". Fails for a text that can't be read.
    /// </summary>
    public double Eval(string expression) =>
        new Parser().ParseNumber(BattleConditions.PreProcessBattleReportExpression(expression, this)).GetNumber();

    /// <summary>The result, rounded up.</summary>
    public int EvalInt(string expression) => RoundedUp(Eval(expression));

    /// <summary>
    /// An implementation has to answer for None as well; BattleReport gives the defender for
    /// whatever isn't AttackingShip, and narrows the result to its own ShipReport.
    /// </summary>
    public abstract IShipReport ReportForContext(ReportContext context);

    /// <summary>
    /// The three public questions about a room type share this and differ only in what a matching
    /// room adds. A null id gives 0 before a ship is even picked.
    /// </summary>
    private long RoomsOfType(string? id, ReportContext context, Func<IRoomReport, int> count) =>
        id == null ? 0 : ReportForContext(context).Rooms.Where(room => room.roomType == id.ToNumber()).Sum(count);

    /// <summary>
    /// Crew and androids lie in the same map, so each question has to say which of them it means.
    /// Members in reserve are included.
    /// </summary>
    private IEnumerable<ICharacterReport> Crew(ReportContext context, bool isAndroid) =>
        ReportForContext(context).Characters.Where(member => member.isAndroid == isAndroid);

    /// <summary>
    /// 100 hundredths give 1 point, 101 give 2 and 0 gives 0, so the slightest damage shows as at
    /// least 1.
    /// </summary>
    private static int Points(double hundredths) => RoundedUp(hundredths / 100);

    /// <summary>
    /// Ceiling goes towards the greater number: 2.01 becomes 3, 2 stays 2 and -1.5 becomes -1.
    /// </summary>
    private static int RoundedUp(double value) => BattleMath.ToInt(Math.Ceiling(value));
}
