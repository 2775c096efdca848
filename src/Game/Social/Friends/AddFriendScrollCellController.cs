/*
 * Shows a found player with a button whose state follows their bond with the current user, which
 * is read afresh from FriendManager rather than kept here.
 */
namespace Orvane.Game.Social.Friends;

/// <summary>A player who was found, and whom the player can ask to be a friend.</summary>
public sealed class AddFriendScrollCellController : ListRow<OvUser>
{
    public Text usernameText = null!, trophyText = null!, addButtonText = null!;
    public Image faceImage = null!;
    public Button addButton = null!;

    private FriendType? Bond => FriendManager.Instance.BondWith(Record.Id);

    /// <summary>Also answers a request of theirs.</summary>
    public void AddButtonPressed()
    {
        // Shown ahead of the answer, so the button closes at once; the callback then puts the
        // actual bond in its place.
        ShowBond(FriendType.Invited);
        FriendManager.Instance.AddFriend(Record.Id, this.WhileHere(_ => ShowBond(Bond)));
    }

    protected override void Start() => Follow(() => Bond, ShowBond);

    protected override void Fill(OvUser record)
    {
        faceImage.ShowAny(record.IconSprite);
        usernameText.Value = record.Name.WithoutMarks();
        usernameText.Color = record.NameColor();
        trophyText.Value = record.Trophy.ToWholeString();
        addButton.Object.Active = record.Id != My.User.Id;
        ShowBond(Bond);
    }

    private void ShowBond(FriendType? bond)
    {
        // No bond or Ignore gives "+Add", Approval gives "Accept", and the rest, such as Invited,
        // give "Added" on a closed button.
        addButton.Interactable = bond is null or FriendType.Ignore or FriendType.Approval;
        addButtonText.Value = (bond == FriendType.Approval ? "Accept" : addButton.Interactable ? "+Add" : "Added").Translate();
    }
}
