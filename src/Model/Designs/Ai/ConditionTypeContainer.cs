/*
 * Reads the ConditionTypes table; its list is the base's Records under another name.
 */
namespace Orvane.Model.Designs.Ai;

[Wire("ConditionTypes")]
public sealed class ConditionTypeContainer : DesignAbstractContainer<ConditionTypeContainer, ConditionTypeDesign>
{
    public List<ConditionTypeDesign> conditionTypes => Records;
}
