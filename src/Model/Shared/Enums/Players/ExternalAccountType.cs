/*
 * Tells which outside service an account belongs to, if any.
 */
namespace Orvane.Model.Shared.Enums;

public enum ExternalAccountType
{
    Normal,
    QQ,
    Wechat,
}
