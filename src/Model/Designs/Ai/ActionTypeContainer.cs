/*
 * Reads the ActionTypes table; its list is the base's Records under another name.
 */
namespace Orvane.Model.Designs.Ai;

[Wire("ActionTypes")]
public sealed class ActionTypeContainer : DesignAbstractContainer<ActionTypeContainer, ActionTypeDesign>
{
    public List<ActionTypeDesign> actionTypes => Records;
}
