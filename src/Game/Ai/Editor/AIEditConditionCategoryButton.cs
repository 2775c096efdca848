namespace Orvane.Game.Ai.Editor;

/// <summary>Something that conditions can be about.</summary>
public sealed class AIEditConditionCategoryButton : AIEditButtonBase
{
    public void SetCategory(ConditionTypeCategory category, ConditionTypeParameter parameter)
    {
        buttonText.Value = AiWords.NameOf(new(category, parameter));
        SetButtonState(AiWords.ColorOf(category));
    }
}
