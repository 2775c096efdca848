/*
 * Tells whether an action's type concerns order index; false without a type design.
 */
namespace Orvane.Model.Records.Ship;

public sealed partial class OvRoomAction
{
    public bool IsOrderIndexAction => ActionTypeDesign?.IsOrderIndexAction ?? false;
}
