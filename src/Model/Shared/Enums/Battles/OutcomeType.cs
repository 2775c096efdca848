namespace Orvane.Model.Shared.Enums;

public enum OutcomeType
{
    Playing,
    AttackerWon,
    DefenderWon,
    AttackerRetreated,
    Draw,
    Waiting,
    Processing,
    WaitingForResultToFinalse,
    Reviewing,
}
