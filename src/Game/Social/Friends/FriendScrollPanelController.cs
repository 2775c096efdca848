namespace Orvane.Game.Social.Friends;

/// <summary>The list of friends, which can be searched by name.</summary>
public sealed class FriendScrollPanelController : EnhancedScrollPanelController<OvFriend>
{
    public delegate void FriendCellClick(SceneObject button, OvFriend ovFriend, int index);

    /// <summary>Hears which friend was chosen.</summary>
    public FriendCellClick? FriendCellClickDelegate { get; set; }

    public void UpdateData(List<OvFriend>? friends) => Pending.Note();

    /// <summary>Renews, adds or removes one friend.</summary>
    public void UpdateSingleData(OvFriend reloadSingleOvFriend, bool shouldRemoveSingleFriend) => Pending.Note();

    public void EnableSearchingFriend(bool enable) => Pending.Note();

    /// <summary>Shows those whose names hold the text.</summary>
    public void FilterFriendOnStringChanged(string queryString) => Pending.Note();
}
