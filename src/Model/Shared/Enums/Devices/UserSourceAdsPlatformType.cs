/*
 * Names the advertising platform a player came from, Unknown by default.
 */
namespace Orvane.Model.Shared.Enums;

public enum UserSourceAdsPlatformType
{
    Unknown,
    Chanyou,
    Baidu,
    Tiktok,
    Bilibili,
    NoReportingUser,
}
