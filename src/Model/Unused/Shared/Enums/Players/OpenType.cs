/*
 * Tells QQ from Wechat, with None as the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum OpenType
{
    None,
    QQ,
    Wechat,
}
