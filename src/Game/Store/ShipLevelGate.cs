namespace Orvane.Game.Store;

/// <summary>Some offers wait until the player's ship is large enough.</summary>
public static class ShipLevelGate
{
    /// <summary>The level that an offer waits for; 0 once the player has it.</summary>
    public static int MissingLevel(string? requirement)
    {
        if (string.IsNullOrEmpty(requirement) || My.ShipIfAny is not { } ship
            || ExpressionHelper.EvaluateExpression(ship, My.User, requirement)) return 0;
        OvRequirement? level = OvRequirementSet.ParseRequirementSets(requirement)
            .SelectMany(static set => set.requirements).OfType<OvRequirement>()
            .FirstOrDefault(static part => part.type == RequirementConditionType.ShipLevel);
        return level == null ? 0 : level.requirementOperator == RequirementOperator.Greater ? level.goal + 1 : level.goal;
    }

    public static void TellMissingLevel(int level) =>
        AlertController.ShowAlert("级别不足".Translate(), "您当前级别不够，请将舰船升级到{0}级！".Translate(level));
}
