namespace Orvane.Model.Shared.Records;

[Wire("UserSkins")]
public sealed class UserSkinContainer : DesignAbstractContainer<UserSkinContainer, UserSkin>
{
    public List<UserSkin> userSkins => Records;
}
