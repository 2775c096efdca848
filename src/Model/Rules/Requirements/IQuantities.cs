using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Requirements;

/// <summary>How much somebody has of what requirements name.</summary>
public interface IQuantities
{
    /// <summary>Until there is something to count, no requirement is met.</summary>
    bool IsReady { get; }

    /// <summary>1 or 0 for what one has or not. NaN when it can't be told, and no requirement that asks for it is met.</summary>
    /// <param name="type">What is counted.</param>
    /// <param name="argument">A design, a level, a rarity: which of them.</param>
    double Get(RequirementConditionType type, int argument);
}
