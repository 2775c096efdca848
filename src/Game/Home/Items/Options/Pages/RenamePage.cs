/*
 * Spends the item on another name for a crew member. ShowRenamePanel keeps the members offered and
 * fills the picker, OnRenameEdit switches the button, and ConfirmRename sends the request and
 * closes the panel afterwards.
 */
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Items.Options.Pages;

/// <summary>Who gets a new name.</summary>
public sealed class RenamePage : ItemOptionsPage
{
    public TargetPicker renamePicker = null!;
    public TextField renameInputField = null!;
    public Button renameButton = null!;

    private List<OvCharacter> validRenameCharacters = [];

    /// <summary>
    /// Worked out from the field at each reading. The edit check and the request both use it, so
    /// the name compared is the name sent.
    /// </summary>
    private string NewName => Names.OnTag(renameInputField.Value, My.User);

    public void ShowRenamePanel() => ShowRenamePanel([.. OwnCrew.Where(static member => member.IsAvailable)]);

    public void ShowRenamePanel(List<OvCharacter> members)
    {
        if (members.Count == 0)
        {
            TellOfNoTarget();
            return;
        }
        // Has to be the list the picker is filled from, since its index is looked up here later.
        validRenameCharacters = members;
        Panel.ShowPage(Object);
        renamePicker.Show(members.Count, index =>
        {
            CreateFigure(renamePicker, members[index]);
            renameInputField.Value = members[index].CharacterName;
            renameButton.Interactable = false;
        });
    }

    /// <summary>Only a new name can be confirmed.</summary>
    private void OnRenameEdit() =>
        renameButton.Interactable = NewName is { Length: > 0 } name
        && name != validRenameCharacters.ElementAtOrDefault(renamePicker.Index)?.CharacterName;

    private void ConfirmRename()
    {
        if (!renameButton.Interactable || validRenameCharacters.ElementAtOrDefault(renamePicker.Index) is not { } member) return;
        // Judges the text as typed, not NewName; with a reason against it nothing is sent and the
        // page stays open.
        if (Names.RefuseTag(renameInputField.Value) is { } reason)
        {
            AlertController.ShowError(reason);
            return;
        }
        string name = NewName;
        ItemManager.Instance.UseRenameItem(Item.ItemId, member.CharacterId, name, this.WaitThen(Panel.HandleClose));
    }
}
