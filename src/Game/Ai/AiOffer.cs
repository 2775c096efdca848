using Orvane.Game.Ai.Owners;

namespace Orvane.Game.Ai;

/// <summary>
/// Which conditions and actions somebody can be given, in the order in which they are listed. What a room has stands in its design, by
/// which the battle goes, too: so nothing is offered that could never hold or would do nothing.
/// </summary>
public static class AiOffer
{
    /// <summary>A value that no room reaches: all the power that it can use.</summary>
    private const int FullPower = 100;

    private const string ConditionRoom = "TargetConditionRoom", NoTarget = "SetNoTarget";

    /// <summary>Places that only crew can go to.</summary>
    private static readonly ConditionTypeCategory[] aboard = [ConditionTypeCategory.YourShip, ConditionTypeCategory.CurrentRoom,
        ConditionTypeCategory.OriginRoom];

    /// <summary>Rooms that are told where to aim. Others with a target only take the one that a condition has found.</summary>
    private static readonly RoomType[] guns =
        [RoomType.Laser, RoomType.SuperWeapon, RoomType.StationMissile, RoomType.Missile, RoomType.Carrier, RoomType.Cannon];

    /// <summary>What can be asked about, each with its conditions; first one's own, then the enemy's, then the rest.</summary>
    public static ILookup<AiSubject, ConditionTypeDesign> Conditions(AiOwner owner) => Lookups.Current.ListOf<ConditionTypeDesign>()
        .Where(design => design.ConditionTypeCategory != ConditionTypeCategory.None && IsFor(design, owner))
        .OrderBy(design => AiWords.PlaceOf(design.ConditionTypeCategory)).ThenBy(design => design.ConditionTypeParameter)
        .ThenByDescending(design => design.RoomCategory).ThenBy(design => $"{design.RoomType}", StringComparer.Ordinal)
        .ThenBy(design => design.IsPercentageComparison).ThenBy(design => design.OrderIndex)
        .ToLookup(design => new AiSubject(design.ConditionTypeCategory, design.ConditionTypeParameter));

    public static List<ActionTypeDesign> Actions(AiOwner owner, ConditionTypeDesign condition)
    {
        ActionTypeDesign[] offered =
            [.. Lookups.Current.ListOf<ActionTypeDesign>().Where(action => action.IsAvailable && IsFor(action, owner, condition))];
        return
        [
            .. offered.Where(action => action.ActionTypeCategory != ActionTypeCategory.Target)
                .OrderBy(action => action.ActionTypeCategory).ThenBy(action => action.ConditionTypeCategory)
                .ThenBy(action => action.OrderIndex),
            .. offered.Where(action => action.ActionTypeCategory == ActionTypeCategory.Target)
                .OrderBy(action => AiWords.ColorOf(action)).ThenBy(action => action.ConditionTypeCategory)
                .ThenBy(action => action.OrderIndex)
                .ThenBy(action => action.ActionTypeName, StringComparer.Ordinal),
        ];
    }

    private static bool IsFor(ConditionTypeDesign design, AiOwner owner)
    {
        ConditionTypeAvailabilityMask kind = owner.Kind == AIEntityType.Room
            ? ConditionTypeAvailabilityMask.TargetRoom : ConditionTypeAvailabilityMask.TargetCharacter;
        return (design.ConditionTypeAvailability & (int)kind) != 0 && design.IsAvailable && HasWhatIsAsked(design, owner);
    }

    private static bool HasWhatIsAsked(ConditionTypeDesign design, AiOwner owner) =>
        (design.ConditionTypeCategory, design.ConditionTypeParameter) switch
        {
            (ConditionTypeCategory.TargetRoom, _) => owner.Kind == AIEntityType.Character || Aims(owner),
            (ConditionTypeCategory.Current, ConditionTypeParameter.ReloadTime) => owner.Room is { ReloadTime: > 0 },
            (ConditionTypeCategory.Current, ConditionTypeParameter.CooldownTime) => owner.Room is { CooldownTime: > 0 },
            (ConditionTypeCategory.Current, ConditionTypeParameter.DeployCount) => owner.RoomType == design.RoomType,
            (ConditionTypeCategory.Current, ConditionTypeParameter.Special) => HasAbility(owner),
            // In a narrow room there is no place for two.
            (ConditionTypeCategory.CurrentRoom, ConditionTypeParameter.EnemyCount) =>
                owner.Room is not { } room || design.ConditionTypeParameterValue < room.Columns,
            _ => true,
        };

    private static bool Aims(AiOwner owner) => owner.Room?.HasFlag(RoomFlags.RequireTarget) == true;

    private static bool HasAbility(AiOwner owner) =>
        owner is CrewOwner { Member.CharacterDesign.SpecialAbilityType: not SpecialAbilityType.None };

    private static bool IsFor(ActionTypeDesign action, AiOwner owner, ConditionTypeDesign condition) => action.ActionTypeCategory switch
    {
        ActionTypeCategory.Target => IsTarget(action, owner, condition.ConditionTypeCategory),
        ActionTypeCategory.SetPower =>
            owner.Room is { MaxSystemPower: > 0 and var most }
            && (action.ActionTypeParameterRelativity != ActionTypeParameterRelativity.Absolute
                || action.ActionTypeParameterValue > FullPower || action.ActionTypeParameterValue * 100 < most),
        ActionTypeCategory.SetItem => CanLoad(action, owner),
        ActionTypeCategory.UseSpecialPower => HasAbility(owner),
        _ => false,
    };

    private static bool IsTarget(ActionTypeDesign action, AiOwner owner, ConditionTypeCategory condition)
    {
        bool isCrew = owner.Kind == AIEntityType.Character;
        return action.ActionTypeKey switch
        {
            ConditionRoom => condition == ConditionTypeCategory.EnemyRoom
                ? isCrew || Aims(owner) : isCrew && condition == ConditionTypeCategory.YourRoom,
            NoTarget => guns.Contains(owner.RoomType),
            _ => isCrew || (guns.Contains(owner.RoomType) && !aboard.Contains(action.ConditionTypeCategory)),
        };
    }

    /// <summary>Only ammunition counts that the ship has a place for and the player has researched.</summary>
    private static bool CanLoad(ActionTypeDesign action, AiOwner owner)
    {
        if (owner.Room is not { IsAmmoRoom: true, RefillCost.Length: 0 }) return false;
        if (action.RoomType != RoomType.None && action.RoomType != owner.RoomType) return false;
        if (!action.IsOrderIndexAction) return true;
        return action.ActionTypeParameterValue < owner.Items.Count
            && owner.Items[action.ActionTypeParameterValue].ItemDesign?.IsResearched == true;
    }
}
