/*
 * Tells kinds of challenge apart; an unset value means AI.
 */
namespace Orvane.Model.Shared.Enums;

public enum ChallengeType
{
    AI,
    GalaxyMap,
    ShipChallenge,
}
