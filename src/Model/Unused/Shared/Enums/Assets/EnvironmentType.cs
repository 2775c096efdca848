/*
 * Tells asteroid from solar surroundings, with None as the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum EnvironmentType
{
    None,
    Asteroid,
    Solar,
}
