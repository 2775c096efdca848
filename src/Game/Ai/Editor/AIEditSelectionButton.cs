using Orvane.Game.Ai.Owners;

namespace Orvane.Game.Ai.Editor;

/// <summary>A condition or an action that can be chosen.</summary>
public sealed class AIEditSelectionButton : AIEditButtonBase
{
    /// <summary>The names of such buttons on the screen, whatever language they are written in.</summary>
    public static string NameOfCondition(int conditionTypeId) => $"condition-{conditionTypeId}";

    public static string NameOfAction(int actionTypeId) => $"action-{actionTypeId}";

    public void Show(ConditionTypeDesign condition)
    {
        Object.Name = NameOfCondition(condition.ConditionTypeId);
        buttonText.Value = condition.ConditionTypeName;
        SetButtonState(AiWords.ColorOf(condition.ConditionTypeCategory));
    }

    public void Show(ActionTypeDesign action, AiOwner owner)
    {
        Object.Name = NameOfAction(action.ActionTypeId);
        buttonText.Value = owner.GetActionTypeName(action);
        SetButtonState(AiWords.ColorOf(action));
    }
}
