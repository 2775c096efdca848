/*
 * Puts votes and reports in one numbering with bans and log entries.
 */
namespace Orvane.Model.Shared.Enums;

public enum UGCVoteType
{
    Vote,
    Report,
    Ban,
    BanLog,
    UnbanLog,
    DeleteLog,
    ApproveLog,
}
