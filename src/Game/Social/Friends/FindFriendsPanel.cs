using Orvane.Game.Net.Account;

namespace Orvane.Game.Social.Friends;

/// <summary>Looks for players by their names. Without a name it meets some who have been around lately.</summary>
public sealed class FindFriendsPanel : Component
{
    private const float PauseSeconds = 0.4f;

    public TextField playerNameField = null!;
    public ScrollList foundList = null!;
    public Text foundNothingText = null!;

    private OvsDownloadCompletionHandler? search;
    private Routine? waiting;

    /// <summary>Called after each letter. The server is asked when the player pauses.</summary>
    public void NameChanged()
    {
        waiting?.Stop();
        waiting = Run(SharedManager.Instance.DelayActionRoutine(Search, PauseSeconds));
    }

    protected override void OnEnable() => Search();

    private void Search()
    {
        search?.Invalidate();
        UserManager users = UserManager.Instance;
        FriendManager.Instance.SearchUsers(playerNameField.Value, search = new(Object, (message, succeeded, _, _) =>
        {
            OvUser[] found = succeeded
                ? [.. FriendManager.Instance.GetUserSearchResults()
                    .Where(user => user.Id != users.user.Id && !FriendManager.Instance.IsUserBlocked(user.Id))] : [];
            foundList.Show(found);
            foundNothingText.Object.Active = found.Length == 0;
            foundNothingText.Value = succeeded ? "Nobody here by that name.".Translate() : message;
        }));
    }
}
