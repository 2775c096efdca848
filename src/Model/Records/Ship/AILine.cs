using Orvane.Model.Designs.Ai;

namespace Orvane.Model.Records.Ship;

/// <summary>An AI line with its designs, as a battle walks it.</summary>
public sealed record AILine(ConditionTypeDesign Condition, ActionTypeDesign Action);
