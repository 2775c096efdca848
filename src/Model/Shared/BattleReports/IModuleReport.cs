/*
 * Tells how one module fared in a battle, for IShipReport.Modules.
 */
namespace Orvane.Model.Shared.BattleReports;

public interface IModuleReport
{
    bool isDestroyed { get; }
    double damageHp { get; }
}
