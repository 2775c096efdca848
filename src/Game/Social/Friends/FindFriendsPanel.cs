namespace Orvane.Game.Social.Friends;

/// <summary>Looks for players by their names. Without a name it meets some who have been around lately.</summary>
public sealed class FindFriendsPanel : Component
{
    private const float PauseSeconds = 0.4f;

    public TextField playerNameField = null!;
    public ScrollList foundList = null!;
    public Text foundNothingText = null!;

    private int searches;
    private Routine? waiting;

    /// <summary>Called after each letter. The server is asked when the player pauses.</summary>
    public void NameChanged()
    {
        waiting?.Stop();
        waiting = Object.After(PauseSeconds, Search);
    }

    protected override void OnEnable() => Search();

    private void Search()
    {
        int search = ++searches;
        FriendManager.Instance.SearchUsers(playerNameField.Value, this.WhileHere(ended =>
        {
            // Another name was typed meanwhile.
            if (search != searches) return;
            // Whoever types a name finds everybody who is called so: themselves, and those whom they have blocked.
            bool isAnybody = string.IsNullOrWhiteSpace(playerNameField.Value);
            OvUser[] found = ended.Succeeded
                ? [.. FriendManager.Instance.GetUserSearchResults()
                    .Where(user => !(isAnybody && (user.Id == My.User.Id || FriendManager.Instance.IsUserBlocked(user.Id))))] : [];
            foundList.Show(found);
            foundList.JumpTo(0);
            foundNothingText.Object.Active = found.Length == 0;
            foundNothingText.Value = ended.Succeeded ? "Nobody here by that name.".Translate() : ended.Message;
        }));
    }
}
