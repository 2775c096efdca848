/*
 * Tells which targets an explosion reaches; Single is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum ExplosionType
{
    Single,
    Radius,
    Line,
    All,
    Random,
    RandomUnique,
    RandomOnce,
}
