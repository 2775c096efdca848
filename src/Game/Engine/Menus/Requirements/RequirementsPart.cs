namespace Orvane.Game.Engine.Menus.Requirements;

/// <summary>A condition among others, or a list of its own, below the word that joins it to the one before.</summary>
public sealed class RequirementsPart : Component
{
    public Text operatorText = null!;
    public Template conditionTemplate = null!, listTemplate = null!;

    /// <summary>True when the player meets the requirement.</summary>
    public bool Show(OvRequirementSet needed, string joint)
    {
        operatorText.Object.Active = joint.Length > 0;
        operatorText.Value = joint.Translate();
        bool isMet = false;
        OvRequirement[] single = needed is OvRequirement requirement ? [requirement] : [];
        OvRequirementSet[] several = single.Length > 0 ? [] : [needed];
        conditionTemplate.Fill(Object, single,
            (RequirementsConditionElement row, OvRequirement condition) => isMet = row.SetConditionDisplay(condition));
        listTemplate.Fill(Object, several, (RequirementsListItem item, OvRequirementSet set) => isMet = item.UpdateRequirementSet(set));
        return isMet;
    }
}
