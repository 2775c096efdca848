using Orvane.Game.Ai.Owners;

namespace Orvane.Game.Ai.Editor;

/// <summary>A condition or an action that can be chosen.</summary>
public sealed class AIEditSelectionButton : AIEditButtonBase
{
    public ConditionTypeDesign? ConditionTypeDesign { get; private set; }
    public ActionTypeDesign? ActionTypeDesign { get; private set; }

    public void Show(ConditionTypeDesign condition)
    {
        ConditionTypeDesign = condition;
        buttonText.Value = condition.ConditionTypeName.Translate();
        SetButtonState(AiWords.ColourOf(condition.ConditionTypeCategory));
    }

    public void Show(ActionTypeDesign action, AiOwner owner)
    {
        ActionTypeDesign = action;
        buttonText.Value = owner.NameOf(action).Translate();
        SetButtonState(AiWords.ColourOf(action));
    }
}
