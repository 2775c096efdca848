namespace Orvane.Game.Engine.Menus.Requirements;

/// <summary>Conditions that belong together; some may be such a list themselves.</summary>
public sealed class RequirementsListItem : Component
{
    private static readonly Color met = Color.Parse("#1a3d7b"), notMet = Color.Parse("#39455c");

    public SceneObject conditionsPanel = null!;
    public Template partTemplate = null!;

    /// <summary>True when the player meets the set. With "Or", one requirement is enough.</summary>
    public bool UpdateRequirementSet(OvRequirementSet newRequirementSet)
    {
        bool isEither = newRequirementSet.requirementOperator == RequirementSetOperator.Or;
        List<OvRequirementSet> parts = newRequirementSet.requirements;
        List<bool> results = [];
        partTemplate.Fill(conditionsPanel, parts.Index(), (RequirementsPart part, (int Place, OvRequirementSet Needed) entry) =>
            results.Add(part.Show(entry.Needed, entry.Place == 0 ? "" : isEither ? "Or" : "And")));
        if (parts.Count == 0) return false;
        bool isMet = isEither ? results.Contains(true) : results.Count == parts.Count && !results.Contains(false);
        Object.Get<Image>()?.Color = isMet ? met : notMet;
        return isMet;
    }
}
