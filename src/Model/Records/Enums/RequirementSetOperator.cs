namespace Orvane.Model.Records.Enums;

public enum RequirementSetOperator
{
    None,
    Or,
    And,
}
