namespace Orvane.Game.Engine.Menus.Requirements;

/// <summary>Lists what the player needs for something, and what of it they have.</summary>
public sealed class RequirementsPanel : Component
{
    public SceneObject requirementsContainer = null!;
    public Template requirementSetTemplate = null!;

    public void InitializeRequirementsDisplay(List<OvRequirementSet> requirementSets) =>
        requirementSetTemplate.Fill(requirementsContainer, requirementSets,
            static (RequirementsListItem item, OvRequirementSet set) => item.UpdateRequirementSet(set));
}
