/*
 * Gives findings separate bits, so TransferRidudiv with TooManyBattles makes 5.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum HackType
{
    TransferRidudiv = 1 << 0,
    MultipleAccounts = 1 << 1,
    TooManyBattles = 1 << 2,
    NoBattleAfterQuize = 1 << 3,
    TooManyUnattempQuize = 1 << 4,
}
