/*
 * Names the game of a casino match, None when unset.
 */
namespace Orvane.Model.Shared.Enums;

public enum CasinoMatchType
{
    None,
    CasinoWar,
    Poker,
    BlackJack,
}
