/*
 * Names what a cost is paid in; None is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum CostType
{
    None,
    Stardust,
    VoidParticle,
    Random,
}
