using Orvane.Game.Home.Menus.Skins;

namespace Orvane.Game.Cosmetics;

/// <summary>An entry of a list of skins.</summary>
public abstract partial class SkinSelectionBase : ListRow<SkinChoice>
{
    public SceneObject selectionContainer = null!;
    public Text titleText = null!, subtitleText = null!;
    public RequirementsPanel requirementsPanel = null!;

    /// <summary>Null for how things look without one.</summary>
    public Skin? skin;

    public void SetSelectionState(SkinSelectionState state)
    {
        Object.SetImageSprite(SpriteManager.GetSpriteByKey(state switch
        {
            SkinSelectionState.Selected => "RoomSkinListSelect",
            SkinSelectionState.Current => "RoomSkinListCurrent",
            _ => "RoomSkinList",
        }), nativeSize: false, ImageMode.Sliced);
        Object.Get<Button>()!.Interactable = state != SkinSelectionState.Selected;
    }

    public void SkinSelected() => Pick();

    protected override void Fill(SkinChoice record) => record.Wearer.Describe(this, record.Skin);

    protected override void Mark(bool isChosen) => SetSelectionState(isChosen ? SkinSelectionState.Selected
        : Record.Wearer.Wears(skin) ? SkinSelectionState.Current : SkinSelectionState.Unselected);

    /// <summary>A skin tells what it asks for; the usual look has the thing's own name.</summary>
    protected void Describe(Skin? shown, string ownName)
    {
        skin = shown;
        List<OvRequirementSet> requirements = shown?.CombinedRequirementSets ?? [];
        titleText.Value = shown == null ? ownName : shown.SkinName ?? "";
        subtitleText.Value = shown == null ? "Default".Translate() : requirements.Count > 0 ? "Requirements".Translate() : "";
        subtitleText.Color = ColorHelper.Yellow;
        requirementsPanel.Object.Active = requirements.Count > 0;
        requirementsPanel.InitializeRequirementsDisplay(requirements);
    }
}
