/*
 * Lets the player switch the role tags of a crew member on and off and saves them as one number of
 * bit flags. LoadCharacterTag turns the flags into selected items; the button handler turns the
 * items back into flags, checks them, and sends them only if they differ.
 */
using Orvane.Game.Home.Crew;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Chooses the tags of a crew member, four at most.</summary>
public sealed class ChinaCharacterTagSelectPanel : MenuPanel<OvCharacter>
{
    public SceneObject characterTagItemTrans = null!;
    public Template characterTagItemTemplate = null!;

    private List<ChinaCharacterTagItem> characterTagItems = [];

    protected override OvCharacter Sample => My.Ship.OvMainCharacters[0];

    public override void ShowMenu()
    {
        base.ShowMenu();
        LoadCharacterTag();
    }

    public void LoadCharacterTag() =>
        characterTagItems = characterTagItemTemplate.Fill(characterTagItemTrans, Enumerable.Range(1, RoleTags.Count),
            (ChinaCharacterTagItem item, int tag) =>
            {
                item.SetData(tag, isSelect: true);
                // Tag n sits in bit n - 1, so flags of 5 select tags 1 and 3. This must follow
                // SetData, which clears the selection.
                if ((Subject.TagFlags >> (tag - 1) & 1) != 0) item.SetSelect();
            });

    public void OnChangeCharacterTagButtonClicked()
    {
        int chosen = characterTagItems.Select((item, i) => item.IsSelected ? 1 << i : 0).Sum();
        if (!RoleTags.CanBeWorn(chosen))
        {
            AlertController.ShowAlert("提示".Translate(), "舰长大人，最多只能选择4个分类标签哦".Translate());
            return;
        }
        if (chosen == Subject.TagFlags)
        {
            HandleClose();
            return;
        }
        AlertController.ShowWaitPanel();
        CharacterManager.Instance.UpdateCharacterTagFlags(Subject.CharacterId, chosen, isKept =>
        {
            if (!isKept) return;
            // The member changes only after the server agrees, even if the panel has closed
            // meanwhile.
            Subject.TagFlags = chosen;
            if (this.Exists()) HandleClose();
        });
    }
}
