namespace Orvane.Model.Shared.Apis.Users;

public sealed class AddFriendPusherModel
{
    /// <summary>A friend's record as XML.</summary>
    public string FriendXml { get; set; } = "";

    public string RequestMessage { get; set; } = "";
}
