/*
 * Describes one entry of LeagueShipList.Ships; updateDate is GameDate.Origin until another date is
 * set.
 */
namespace Orvane.Model.Records.League.Layouts;

public sealed class LayoutShip : OvObject
{
    [Wire] public int SpriteId { get; set; }
    [Wire] public int AttackCount { get; set; }
    [Wire] public int SaveIndex { get; set; }
    [Wire("UpdateDate", Date = DateForm.Origin)] public DateTime updateDate { get; set; } = GameDate.Origin;
}
