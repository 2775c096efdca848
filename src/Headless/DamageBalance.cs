using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Model.Shared.BattleReports;

namespace Orvane.Headless;

/// <summary>
/// Watches a battle from its first frame, and knows all damage that was given: what is missing from hulls, rooms and crew, with what was
/// mended meanwhile, and what shields, modules and crafts have held. The battle's report has to say the same of what was received.
/// </summary>
public sealed class DamageBalance : BattleView
{
    private readonly ShipBattleEntity[] ships;
    private readonly Dictionary<ShipBattleEntity, double> hulls;

    /// <summary>In hundredths, like all that a battle counts.</summary>
    private double given;

    public DamageBalance(BattleFrameController fight)
    {
        ships = [fight.attackingShipEntity!, fight.defendingShipEntity!];
        hulls = ships.ToDictionary(static ship => ship, static ship => ship.Hp);
        given = ships.Sum(static ship => Whole(ship) + ship.Hp);
        fight.View = this;
    }

    /// <summary>In points.</summary>
    public double Given =>
        (given + Sum(static report =>
        [
            .. report.roomReports.Values.Select(static room => room.repairedHp),
            .. report.characterReports.Values.Select(static member => member.healedHp),
        ]) - ships.Sum(ship => Whole(ship) + hulls[ship])) / 100;

    public double Received => Sum(static report =>
    [
        report.hullDamage, report.shieldDamage,
        .. report.roomReports.Values.Select(static room => room.damageHp),
        .. report.characterReports.Values.Select(static member => member.damageHp),
        .. report.moduleReports.Values.Select(static module => module.damageHp),
        .. report.craftReports.Values.Select(static craft => craft.damageHp),
    ]) / 100;

    public bool IsEven => Math.Abs(Given - Received) < 0.01;

    public override void Damaged(GameEntity entity, double damage)
    {
        switch (entity)
        {
            case ShipBattleEntity ship:
                // It was saved since the last hit.
                if (ship.Hp > hulls[ship]) given += ship.MaxHp - hulls[ship];
                hulls[ship] = ship.Hp;
                break;
            case ModuleBattleEntity: given += damage; break;
            case CraftPartEntity part: given += Math.Min(100 * part.Hp, damage); break;
        }
    }

    public override void ShieldHit(ShipBattleEntity ship, double lost) => given += lost;
    public override void Joined(CharacterBattleEntity member) => given += member.Hp;
    public override void Revived(CharacterBattleEntity member) => given += member.Hp;

    /// <summary>What the reports of both ships hold of it.</summary>
    private double Sum(Func<BattleReport.ShipReport, double[]> counted) =>
        ships.SelectMany(ship => counted(ship.OvBattleShip!.ShipReport!)).Sum();

    private static double Whole(ShipBattleEntity ship) =>
        ship.roomEntities.Sum(static room => ((RoomBattleEntity)room).Hp) + ship.characterEntities.Sum(static member => member.Hp);
}
