/*
 * Collects OvUser records under the wire name "Users"; users returns Records itself.
 */
namespace Orvane.Model.Records.Account;

[Wire("Users")]
public sealed class UserContainer : RecordContainer<UserContainer, OvUser>
{
    public List<OvUser> users => Records;
}
