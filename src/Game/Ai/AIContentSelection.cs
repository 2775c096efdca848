namespace Orvane.Game.Ai;

/// <summary>One order in words.</summary>
public sealed class AIContentSelection : ListRow<BookLine>
{
    public Text conditionText = null!, actionText = null!;

    protected override void Fill(BookLine record)
    {
        (ItemDesignAction order, Owners.AiOwner? follower) = record;
        UpdateAIText(order.ItemDesignActionIndex, order.ConditionTypeDesign?.ConditionTypeName ?? "",
            AiWords.NameOf(order.ActionTypeDesign, follower?.Items ?? []));
    }

    /// <summary>Orders are counted from 1 for the player.</summary>
    private void UpdateAIText(int index, string conditionTypeName, string actionTypeName)
    {
        conditionText.Value = $"{index + 1}. {conditionTypeName}";
        actionText.Value = actionTypeName;
    }
}
