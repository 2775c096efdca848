/*
 * Chooses the subject or audience of a report, None when unset.
 */
namespace Orvane.Model.Shared.Enums;

public enum ReportType
{
    None,
    TopSpenders,
    Trophy,
    LastLoginDate,
    Admin,
    Everyone,
}
