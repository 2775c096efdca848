using Orvane.Game.Ai.Owners;

namespace Orvane.Game.Ai;

/// <summary>Which conditions and actions somebody can be given, in the order in which they are listed.</summary>
internal static class AiOffer
{
    /// <summary>A value that no room reaches: all the power that it can use.</summary>
    private const int FullPower = 100;

    private const string ConditionRoom = "TargetConditionRoom", NoTarget = "SetNoTarget";

    /// <summary>Where a room's shots go, or what it loads, is decided by orders.</summary>
    private static readonly RoomType[] aiming = [RoomType.Laser, RoomType.SuperWeapon, RoomType.StationMissile, RoomType.Missile,
        RoomType.Carrier, RoomType.Cannon];

    private static readonly RoomType[] loading = [RoomType.Missile, RoomType.Carrier, RoomType.Cannon, RoomType.Android];

    /// <summary>Places that only crew can go to.</summary>
    private static readonly ConditionTypeCategory[] aboard = [ConditionTypeCategory.YourShip, ConditionTypeCategory.CurrentRoom,
        ConditionTypeCategory.OriginRoom];

    public static bool IsFor(ConditionTypeDesign design, RoomType room, AIEntityType kind)
    {
        int bit = kind switch
        {
            AIEntityType.Room => (int)ConditionTypeAvailabilityMask.TargetRoom,
            AIEntityType.Character => (int)ConditionTypeAvailabilityMask.TargetCharacter,
            _ => 0,
        };
        return (design.ConditionTypeAvailability & bit) != 0 && design.IsAvailable
            && (design.ConditionTypeParameter != ConditionTypeParameter.DeployCount || room == RoomType.None || design.RoomType == room);
    }

    /// <summary>What can be asked about, each with its conditions; first one's own, then the enemy's, then the rest.</summary>
    public static ILookup<AiSubject, ConditionTypeDesign> Conditions(AiOwner owner) => AIManager.Instance.GetConditionTypeList()
        .Where(design => design.ConditionTypeCategory != ConditionTypeCategory.None && IsFor(design, owner.RoomType, owner.Kind))
        .OrderBy(design => AiWords.PlaceOf(design.ConditionTypeCategory)).ThenBy(design => design.ConditionTypeParameter)
        .ThenByDescending(design => design.RoomCategory).ThenBy(design => $"{design.RoomType}", StringComparer.Ordinal)
        .ThenBy(design => design.IsPercentageComparison).ThenBy(design => design.OrderIndex)
        .ToLookup(design => new AiSubject(design.ConditionTypeCategory, design.ConditionTypeParameter));

    public static List<ActionTypeDesign> Actions(AiOwner owner, ConditionTypeDesign condition)
    {
        List<ActionTypeDesign> offered = AIManager.Instance.GetActionTypeList()
            .FindAll(action => action.IsAvailable && IsFor(action, owner, condition));
        return
        [
            .. offered.Where(action => action.ActionTypeCategory != ActionTypeCategory.Target)
                .OrderBy(action => action.ActionTypeCategory).ThenBy(action => action.ConditionTypeCategory)
                .ThenBy(action => action.OrderIndex),
            .. offered.Where(action => action.ActionTypeCategory == ActionTypeCategory.Target)
                .OrderBy(action => AiWords.ColourOf(action)).ThenBy(action => action.ConditionTypeCategory)
                .ThenBy(action => action.OrderIndex)
                .ThenBy(action => action.ActionTypeName, StringComparer.Ordinal),
        ];
    }

    /// <summary>The first order for a gun that has none: something to aim at.</summary>
    public static ActionTypeDesign? First(AiOwner owner, ConditionTypeDesign condition) =>
        !aiming.Contains(owner.RoomType) || owner.Lines.Count > 0 ? null
        : Actions(owner, condition).Where(static action => action is { ActionTypeCategory: ActionTypeCategory.Target, ActionTypeKey: "" })
            .MinBy(static action => action.OrderIndex);

    private static bool IsFor(ActionTypeDesign action, AiOwner owner, ConditionTypeDesign condition) => action.ActionTypeCategory switch
    {
        ActionTypeCategory.Target => IsTarget(action, owner, condition.ConditionTypeCategory),
        ActionTypeCategory.SetPower =>
            owner.Room is { MaxSystemPower: > 0 and var most }
            && (action.ActionTypeParameterRelativity != ActionTypeParameterRelativity.Absolute
                || action.ActionTypeParameterValue > FullPower || action.ActionTypeParameterValue * 100 < most),
        ActionTypeCategory.SetItem => CanLoad(action, owner),
        ActionTypeCategory.UseSpecialPower => owner is CrewOwner { Member.CharacterDesign.SpecialAbilityType: not SpecialAbilityType.None },
        _ => false,
    };

    private static bool IsTarget(ActionTypeDesign action, AiOwner owner, ConditionTypeCategory condition)
    {
        bool isCrew = owner.Kind == AIEntityType.Character;
        if (action.ActionTypeKey == ConditionRoom)
            return condition == ConditionTypeCategory.EnemyRoom
                ? isCrew || owner.RoomType != RoomType.AntiCraft : isCrew && condition == ConditionTypeCategory.YourRoom;
        if (action.ActionTypeKey == NoTarget) return aiming.Contains(owner.RoomType);
        return isCrew || (aiming.Contains(owner.RoomType) && !aboard.Contains(action.ConditionTypeCategory));
    }

    /// <summary>Only ammunition counts that the ship has a place for and the player has researched.</summary>
    private static bool CanLoad(ActionTypeDesign action, AiOwner owner)
    {
        if (!loading.Contains(owner.RoomType) || owner.Room is not { IsAmmoRoom: true, RefillCost.Length: 0 }) return false;
        if (action.RoomType != RoomType.None && action.RoomType != owner.RoomType) return false;
        if (!action.IsOrderIndexAction) return true;
        return action.ActionTypeParameterValue < owner.Items.Count
            && owner.Items[action.ActionTypeParameterValue].ItemDesign?.IsResearched == true;
    }
}
