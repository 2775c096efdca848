/*
 * Tells how one craft fared in a battle, for IShipReport.Crafts.
 */
namespace Orvane.Model.Shared.BattleReports;

public interface ICraftReport
{
    bool isDestroyed { get; }
    double damageHp { get; }
    int attacks { get; }
}
