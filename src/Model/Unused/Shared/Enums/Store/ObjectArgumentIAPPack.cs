/*
 * Numbers packs by position, not by the digits in their names: Ridudiv500 is 2.
 */
namespace Orvane.Model.Shared.Enums;

public enum ObjectArgumentIAPPack
{
    None,
    MonthlyMembership,
    Ridudiv500,
    Ridudiv1200,
    Ridudiv2500,
    Ridudiv6500,
    Ridudiv14000,
    SeasonPass,
    Sale1,
    Sale2,
    Sale3,
    Sale4,
    Sale5,
    Sale6,
}
