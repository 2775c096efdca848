namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>
/// The ammunition that a room's order means. Designs don't change in a battle, so what an order prefers is sorted once; only
/// how much is left is looked at in each frame.
/// </summary>
internal sealed class AmmoChoice(OvShip ship, RoomDesign room, ActionTypeDesign action, ItemType type)
{
    private readonly List<OvItem> preferred = action.ActionTypeParameterRelativity switch
    {
        ActionTypeParameterRelativity.Absolute when action.ConditionTypeParameter == ConditionTypeParameter.OrderIndex =>
            [.. ship.AmmunitionKinds(type, room.ItemRank).Skip(action.ActionTypeParameterValue).Take(1)],
        ActionTypeParameterRelativity.Lowest or ActionTypeParameterRelativity.Highest =>
            ship.AmmunitionByPreference(type, room.ItemRank, action.ConditionTypeParameter, action.ConditionParameterArgument,
                action.ActionTypeParameterRelativity == ActionTypeParameterRelativity.Highest),
        _ => [],
    };

    /// <summary>Null when nothing that is left meets the order. A kind that it names is meant also when it has run out.</summary>
    public OvItem? Item => preferred.Find(static item => item.Quantity > 0)
        ?? (action.ActionTypeParameterRelativity == ActionTypeParameterRelativity.Absolute ? preferred.FirstOrDefault() : null);
}
