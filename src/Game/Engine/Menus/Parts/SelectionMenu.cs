/*
 * Gathers references to the panels, buttons, icons and labels of a selection menu, so that other
 * code can reach them through one component. It has no logic of its own: what a button does, and
 * when it shows, is decided elsewhere. The fields fall into three groups by prefix, room,
 * character and module, each with one panel and a set of fields per action.
 */
namespace Orvane.Game.Engine.Menus.Parts;

/// <summary>All buttons of the menu that the home scenes show for a chosen room, crew member or module.</summary>
public sealed class SelectionMenu : Component
{
    /// <summary>
    /// The null! only quiets the compiler: each field starts as null, and using its members before
    /// something assigns it throws.
    /// </summary>
    public SceneObject roomMenuPanel = null!, characterMenuPanel = null!, moduleMenuPanel = null!;

    public SceneObject roomRemoveButton = null!, roomRemoveIcon = null!;
    public Text roomRemoveText = null!;
    public SceneObject roomUpgradeButton = null!, roomUpgradeIcon = null!;
    public Text roomUpgradeText = null!;
    public SceneObject roomCancelButton = null!, roomCancelIcon = null!;
    public Text roomCancelText = null!;
    /// <summary>
    /// Rushing has three separate sets, plain, Ad and Free, so a change meant for all of them must
    /// touch each.
    /// </summary>
    public SceneObject roomRushButton = null!, roomRushIcon = null!;
    public Text roomRushText = null!;
    public SceneObject roomRushAdButton = null!, roomRushAdIcon = null!;
    public Text roomRushAdText = null!;
    public SceneObject roomRushFreeButton = null!, roomRushFreeIcon = null!;
    public Text roomRushFreeText = null!;
    public SceneObject roomAIButton = null!, roomAIIcon = null!;
    public Text roomAIText = null!;
    public SceneObject roomBuildButton = null!, roomBuildIcon = null!;
    public Text roomBuildText = null!;
    public SceneObject roomResearchButton = null!, roomResearchIcon = null!;
    public Text roomResearchText = null!;
    public SceneObject roomAllianceButton = null!, roomAllianceIcon = null!;
    public Text roomAllianceText = null!;
    /// <summary>
    /// This set breaks the pattern of button, icon and text: it has a second icon, and its only
    /// label is roomRefillCostText.
    /// </summary>
    public SceneObject roomRefillButton = null!, roomRefillIcon = null!, roomRefillCostIcon = null!;
    public Text roomRefillCostText = null!;
    public SceneObject roomRefillRushButton = null!, roomRefillRushIcon = null!;
    public Text roomRefillRushText = null!;
    public SceneObject roomRequestButton = null!, roomRequestIcon = null!;
    public Text roomRequestText = null!;
    public SceneObject roomPrestigeButton = null!, roomPrestigeIcon = null!;
    public Text roomPrestigeText = null!;
    public SceneObject roomRecycleButton = null!, roomRecycleIcon = null!;
    public Text roomRecycleText = null!;
    public SceneObject roomCancelResearchButton = null!, roomCancelResearchIcon = null!;
    public Text roomCancelResearchText = null!;

    /// <summary>
    /// Cancel, remove, AI and rush also exist with the room prefix, but as separate fields: setting
    /// one side leaves the other unchanged.
    /// </summary>
    public SceneObject characterCancelButton = null!, characterCancelIcon = null!;
    public Text characterCancelText = null!;
    public SceneObject characterRemoveButton = null!, characterRemoveIcon = null!;
    public Text characterRemoveText = null!;
    public SceneObject characterProfileButton = null!, characterProfileIcon = null!;
    public Text characterProfileText = null!;
    public SceneObject characterAIButton = null!, characterAIIcon = null!;
    public Text characterAIText = null!;
    public SceneObject characterTrainButton = null!, characterTrainIcon = null!;
    public Text characterTrainText = null!;
    public SceneObject characterRushButton = null!, characterRushIcon = null!;
    public Text characterRushText = null!;

    public SceneObject moduleRemoveButton = null!, moduleRemoveIcon = null!;
    public Text moduleRemoveText = null!;
    public SceneObject moduleProfileButton = null!, moduleProfileIcon = null!;
    public Text moduleProfileText = null!;
    /// <summary>
    /// As with roomRefillButton, the only label here is the cost text, beside a second icon.
    /// </summary>
    public SceneObject moduleRepairButton = null!, moduleRepairIcon = null!, moduleRepairCostIcon = null!;
    public Text moduleRepairCostText = null!;
}
