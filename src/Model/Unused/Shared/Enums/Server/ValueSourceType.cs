/*
 * Says where a value comes from; Db is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum ValueSourceType
{
    Db,
    GoogleSheets,
    Invalid,
}
