/*
 * Fills one row of the player search and takes the button's label from the SearchUsersMenuPanel
 * above it, so the row only works inside that panel.
 */
namespace Orvane.Game.Settings.Players;

/// <summary>A player who was found.</summary>
public sealed class SearchUsersResultCell : ListRow<OvUser>
{
    private Image userIcon = null!;
    private Text userNameText = null!, actionButtonText = null!;

    protected override void Fill(OvUser record)
    {
        userIcon.SetPicture(record.IconSprite);
        userNameText.Value = record.Name.WithoutMarks();
        userNameText.Color = record.NameColor();
        actionButtonText.Value = Object.GetAbove<SearchUsersMenuPanel>()!.actionButtonText;
    }
}
