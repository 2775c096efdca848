/*
 * Collects OvFriend records, not Friend, under the wire name "Friends".
 */
namespace Orvane.Model.Records.Social;

[Wire("Friends")]
public sealed class FriendContainer : RecordContainer<FriendContainer, OvFriend>
{
    public List<OvFriend> friends => Records;
}
