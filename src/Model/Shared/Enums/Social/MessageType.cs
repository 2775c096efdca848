/*
 * Names the channels and subjects of messages, which travel in JSON by name.
 */
using System.Text.Json.Serialization;
using Orvane.Model.Shared.Json;

namespace Orvane.Model.Shared.Enums;

/// <summary>
/// Public is 0, so a name that isn't known here is read as Public.
/// </summary>
[JsonConverter(typeof(EnumNameConverter<MessageType>))]
public enum MessageType
{
    Public,
    Private,
    System,
    Alliance,
    Moments,
    Market,
    Catalog,
    Battle,
    Tournament,
    Mission,
    Task,
    Global,
    NoviceTask,
}
