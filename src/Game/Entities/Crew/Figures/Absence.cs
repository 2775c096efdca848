namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>What keeps a crew member from their work.</summary>
internal enum Absence
{
    None = 0,
    Merge = 1,
    Training = 2,
    Loan = 3,
}
