namespace Orvane.Game.Ai.Editor;

/// <summary>Something that conditions can be about.</summary>
public sealed class AIEditConditionCategoryButton : AIEditButtonBase
{
    public ConditionTypeCategory conditionTypeCategory;
    public ConditionTypeParameter conditionTypeParameter;

    public void SetCategory(ConditionTypeCategory category, ConditionTypeParameter parameter)
    {
        conditionTypeCategory = category;
        conditionTypeParameter = parameter;
        buttonText.Value = AiWords.NameOf(new(category, parameter));
        SetButtonState(AiWords.ColourOf(category));
    }
}
