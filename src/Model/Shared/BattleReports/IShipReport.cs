namespace Orvane.Model.Shared.BattleReports;

/// <summary>What is counted for a ship in both forms of the report.</summary>
public interface IShipReport
{
    IEnumerable<IRoomReport> Rooms { get; }
    IEnumerable<ICharacterReport> Characters { get; }
    IEnumerable<IModuleReport> Modules { get; }
    IEnumerable<ICraftReport> Crafts { get; }
    double shieldDamage { get; }
    double hullDamage { get; }
    double currentShipHp { get; }
    double maxShipHp { get; }
    int totalStartingCrews { get; }
    int missileDodges { get; }
    int manualCommandCount { get; }
    int cloakCount { get; }
}
