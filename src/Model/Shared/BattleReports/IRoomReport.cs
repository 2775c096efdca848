/*
 * Tells what one room suffered, used and set off in a battle, for IShipReport.Rooms.
 */
namespace Orvane.Model.Shared.BattleReports;

public interface IRoomReport
{
    int roomType { get; }
    int roomCategory { get; }
    double damageHp { get; }
    double repairedHp { get; }
    bool isDestroyed { get; }
    int empDuration { get; }
    int missilesUsed { get; }
    int craftsUsed { get; }
    int androidsUsed { get; }
    int activations { get; }

    // The earlier form doesn't count these.
    int missilesDeployed => 0;
    /// <summary>
    /// Default bodies are reached only through the interface type, unless a class declares its own.
    /// </summary>
    int craftsDeployed => 0;
    int androidsDeployed => 0;
}
