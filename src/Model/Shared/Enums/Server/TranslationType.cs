/*
 * Says which side a translation is for, with Both as the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum TranslationType
{
    Both,
    Server,
    Client,
    Others,
}
