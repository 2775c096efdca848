namespace Orvane.Game.Ai;

/// <summary>One order in words.</summary>
public sealed class AIContentSelection : Component
{
    public Text conditionText = null!, actionText = null!;

    /// <summary>Orders are counted from 1 for the player.</summary>
    public void UpdateAIText(int index, string conditionTypeName, string actionTypeName)
    {
        conditionText.Value = $"{index + 1}. {conditionTypeName}";
        actionText.Value = actionTypeName;
    }
}
