/*
 * Tracks a research from None (0) through Researching to Completed (2).
 */
namespace Orvane.Model.Shared.Enums;

public enum ResearchState
{
    None,
    Researching,
    Completed,
}
