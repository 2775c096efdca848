/*
 * Follows a battle from play to result; WireText holds spaces that names can't.
 */
namespace Orvane.Model.Shared.Enums;

public enum OutcomeType
{
    Playing,
    [WireText("Attacker Won")] AttackerWon,
    [WireText("Defender Won")] DefenderWon,
    [WireText("Attacker Retreated")] AttackerRetreated,
    Draw,
    Waiting,
    Processing,
    WaitingForResultToFinalse,
    Reviewing,
}
