/*
 * Names what a module does aboard; None is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum ModuleType
{
    None,
    Trap,
    Armor,
    Enhancement,
    Sandbag,
    WaterSprinkler,
    Turret,
    Recall,
    Bouncer,
    Repair,
}
