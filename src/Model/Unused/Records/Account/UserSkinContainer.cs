/*
 * Collects UserSkin records under the wire name "UserSkins", on the design container base.
 */
namespace Orvane.Model.Records.Account;

[Wire("UserSkins")]
public sealed class UserSkinContainer : DesignAbstractContainer<UserSkinContainer, UserSkin>
{
    public List<UserSkin> userSkins => Records;
}
