/*
 * Gives a result from one side's view; None means undecided.
 */
namespace Orvane.Model.Shared.Enums;

public enum Outcome
{
    None,
    Win,
    Draw,
    Loss,
}
