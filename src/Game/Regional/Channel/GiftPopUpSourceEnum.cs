/*
 * Goes to the operator's statistics as its number, so existing values must stay.
 */
namespace Orvane.Game.Regional.Channel;

/// <summary>Why an offer opened.</summary>
public enum GiftPopUpSourceEnum
{
    None = 0,
    Login = 1,
    InsufficientRiduDiv = 2,
    LevelReached = 3,
    EnterBank = 4,
    FirstDefeat = 5,
    ContinuousDefeat = 6,
    Max = 9999,
}
