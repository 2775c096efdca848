using Orvane.Game.Social.Friends;

namespace Orvane.Game.Settings.Players;

/// <summary>Finds a player by name.</summary>
public sealed class SearchUsersMenuPanel : MenuPanel
{
    private TextField userSearchPanelTextField = null!;
    private ScrollList userSearchPanelResultsList = null!;
    private Text noResultsText = null!;
    private int searches;

    /// <summary>What the button beside each player says.</summary>
    public string actionButtonText { get; set; } = "Select".Translate();

    /// <summary>Gets the chosen player; then the panel closes.</summary>
    public Action<OvUser>? actionDelegate { get; set; }

    public override void ShowMenu()
    {
        base.ShowMenu();
        SearchUsers();
    }

    /// <summary>When the server doesn't answer, the players found last are shown again.</summary>
    public void SearchUsers()
    {
        int search = ++searches;
        noResultsText.Object.Active = false;
        userSearchPanelResultsList.Show(Array.Empty<OvUser>());
        FriendManager.Instance.SearchUsers(userSearchPanelTextField.Value, this.WhileHere(ended =>
        {
            // Another name was typed meanwhile.
            if (search == searches) UpdateSearchResults(FriendManager.Instance.GetUserSearchResults(),
                ended.Succeeded ? "Nobody is called so.".Translate() : ended.Message);
        }));
    }

    /// <summary>Shows everybody but the player.</summary>
    /// <param name="otherwise">What is said when that is nobody.</param>
    public void UpdateSearchResults(List<OvUser> users, string otherwise)
    {
        if (!isShown) return;
        OvUser[] found = [.. users.Where(static user => user.Id != My.User.Id)];
        userSearchPanelResultsList.Show(found, UserSelected);
        noResultsText.Object.Active = found.Length == 0;
        noResultsText.Value = otherwise;
    }

    public void UserSelected(OvUser user)
    {
        actionDelegate?.Invoke(user);
        HandleClose();
    }
}
