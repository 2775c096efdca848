namespace Orvane.Game.Engine.Menus.Requirements;

/// <summary>Conditions that belong together; some may be such a list themselves.</summary>
public sealed class RequirementsListItem : Component
{
    private static readonly Color met = Color.Parse("#1a3d7b"), notMet = Color.Parse("#39455c");

    public SceneObject conditionsPanel = null!;
    public Template conditionTemplate = null!, operatorTemplate = null!, listTemplate = null!;

    public OvRequirementSet? requirementSet { get; private set; }

    /// <summary>Whether the player meets them: one of them is enough with "Or".</summary>
    public bool UpdateRequirementSet(OvRequirementSet newRequirementSet)
    {
        requirementSet = newRequirementSet;
        bool isEither = newRequirementSet.requirementOperator == RequirementSetOperator.Or;
        List<bool> results = [];
        foreach (OvRequirementSet part in newRequirementSet.requirements)
        {
            if (results.Count > 0) operatorTemplate.Create<Text>(conditionsPanel).Value = (isEither ? "Or" : "And").Translate();
            results.Add(part is OvRequirement requirement
                ? conditionTemplate.Create<RequirementsConditionElement>(conditionsPanel).SetConditionDisplay(requirement)
                : listTemplate.Create<RequirementsListItem>(conditionsPanel).UpdateRequirementSet(part));
        }
        if (results.Count == 0) return false;
        bool isMet = isEither ? results.Contains(true) : !results.Contains(false);
        if (Object.Get<Image>() is { } image) image.Color = isMet ? met : notMet;
        return isMet;
    }
}
