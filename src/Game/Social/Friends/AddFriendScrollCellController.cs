namespace Orvane.Game.Social.Friends;

/// <summary>A player who was found, and whom the player can ask to be a friend.</summary>
public sealed class AddFriendScrollCellController : ListRow<OvUser>
{
    public Text usernameText = null!, trophyText = null!, addButtonText = null!;
    public Button addButton = null!;

    public void AddButtonPressed()
    {
        SoundManager.Click();
        ShowAdded(true);
        FriendManager.Instance.AddFriend(Record.Id,
            this.WhileHere(_ => ShowAdded(FriendManager.Instance.IsCurrentUserFriendsWithUser(Record.Id))));
    }

    protected override void Start() => Follow(() => FriendManager.Instance.IsCurrentUserFriendsWithUser(Record.Id), ShowAdded);

    protected override void Fill(OvUser record)
    {
        usernameText.Value = record.Name.WithoutMarks();
        usernameText.Color = record.NameColor();
        trophyText.Value = record.Trophy.ToWholeString();
        addButton.Object.Active = record.Id != My.User.Id;
        ShowAdded(FriendManager.Instance.IsCurrentUserFriendsWithUser(record.Id));
    }

    private void ShowAdded(bool isAdded)
    {
        addButton.Interactable = !isAdded;
        addButtonText.Value = (isAdded ? "Added" : "+Add").Translate();
    }
}
