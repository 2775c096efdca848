/*
 * Numbers the phases of a tournament's month in the order they come.
 */
namespace Orvane.Game.Competition.Tournaments;

public enum TournamentPhase
{
    Preseason = 1,
    Drafting = 2,
    Qualify = 3,
    Finals = 4,
}
