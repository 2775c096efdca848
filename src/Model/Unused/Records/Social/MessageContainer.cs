/*
 * Collects OvMessage records under the wire name "Messages"; messages returns Records itself.
 */
namespace Orvane.Model.Records.Social;

[Wire("Messages")]
public sealed class MessageContainer : RecordContainer<MessageContainer, OvMessage>
{
    public List<OvMessage> messages => Records;
}
