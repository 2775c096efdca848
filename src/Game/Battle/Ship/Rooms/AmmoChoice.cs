namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>
/// The ammunition that a room's order means. Designs don't change in a battle, so what an order prefers is sorted once; only
/// how much is left is looked at in each frame.
/// </summary>
internal sealed class AmmoChoice
{
    private readonly List<OvItem> preferred;

    /// <summary>The order means one item, however many are left of it.</summary>
    private readonly bool isFixed;

    public AmmoChoice(OvShip ship, RoomDesign room, ActionTypeDesign action, ItemType type)
    {
        ActionTypeParameterRelativity relativity = action.ActionTypeParameterRelativity;
        bool byCost = action.ConditionTypeParameter == ConditionTypeParameter.Cost;
        isFixed = relativity == ActionTypeParameterRelativity.Absolute
            && action.ConditionTypeParameter == ConditionTypeParameter.OrderIndex;
        preferred = relativity switch
        {
            ActionTypeParameterRelativity.Absolute when isFixed =>
                [.. ship.GetItemsByTypeAndRank(type, room.ItemRank, getAvailableOnly: false).Skip(action.ActionTypeParameterValue).Take(1)],
            // Of androids the strongest can't be asked for, only the dearest.
            ActionTypeParameterRelativity.Lowest or ActionTypeParameterRelativity.Highest =>
                ship.AmmunitionByPreference(byCost ? room.ManufactureType : type, room.ItemRank,
                    action.ConditionTypeParameter, action.ConditionParameterArgument,
                    relativity == ActionTypeParameterRelativity.Highest && (byCost || type != ItemType.Android)),
            _ => [],
        };
    }

    /// <summary>Null when nothing meets the order.</summary>
    public OvItem? Item
    {
        get
        {
            foreach (OvItem item in preferred)
                if (isFixed || item.Quantity > 0) return item;
            return null;
        }
    }
}
