/*
 * Says whom a channel is for; Public is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum ChannelType
{
    Public,
    User,
    Alliance,
    System,
}
