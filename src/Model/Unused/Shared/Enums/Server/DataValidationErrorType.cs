/*
 * Grades validation findings; the higher the number, the milder the finding.
 */
namespace Orvane.Model.Shared.Enums;

public enum DataValidationErrorType
{
    ERROR,
    WARNING,
    SUGGESTION,
}
