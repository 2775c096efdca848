namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>Some items are only for captains who have come far enough.</summary>
internal static class ItemRequirements
{
    /// <summary>Tells the player what the item still asks for.</summary>
    public static bool Allow(ItemDesign design, string message)
    {
        if (ExpressionHelper.EvaluateForPlayer(design.RequirementString)) return true;
        AlertController.ShowAlert(new("Requirements Not Met".Translate(), message.Translate(), IsError: true,
            Requirements: design.RequirementSets));
        return false;
    }
}
