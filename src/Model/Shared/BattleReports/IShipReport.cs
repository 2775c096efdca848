using Orvane.Model.Shared.Enums;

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
    int craftsDeployed => 0;
    int androidsDeployed => 0;
}

public interface ICharacterReport
{
    bool isDead { get; }
    int teleports { get; }
    double damageHp { get; }
    double healedHp { get; }
    int collectionDesignId { get; }
    bool isInActiveCollection { get; }
    bool isAndroid { get; }
    bool abilityTriggered { get; }
    SpecialAbilityType specialAbilityType { get; }
}

public interface IModuleReport
{
    bool isDestroyed { get; }
    double damageHp { get; }
}

public interface ICraftReport
{
    bool isDestroyed { get; }
    double damageHp { get; }
    int attacks { get; }
}
