using Orvane.Game.Social.Friends;

namespace Orvane.Game.Settings.Players;

/// <summary>Finds a player by name.</summary>
public sealed class SearchUsersMenuPanel : MenuPanel
{
    private TextField userSearchPanelTextField = null!;
    private ScrollList userSearchPanelResultsList = null!;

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
        FriendManager.Instance.SearchUsers(userSearchPanelTextField.Value,
            this.WhileHere(_ => UpdateSearchResults(FriendManager.Instance.GetUserSearchResults())));
    }

    /// <summary>Shows everybody but the player.</summary>
    public void UpdateSearchResults(List<OvUser> users)
    {
        if (isShown)
            userSearchPanelResultsList.Show([.. users.Where(static user => user.Id != My.User.Id)], UserSelected);
    }

    public void UserSelected(OvUser user)
    {
        actionDelegate?.Invoke(user);
        HandleClose();
    }
}
