namespace Orvane.Model.Rules.Fleets;

/// <summary>What the members of a fleet do at the helm of its starbase. <see cref="HelmRules"/> tells who may.</summary>
public enum HelmDeed
{
    /// <summary>What everybody does on their own ship alone.</summary>
    None,

    /// <summary>Be there, look at everything, and collect what the rooms have made.</summary>
    Board,
    DeployCrew,
    MoveRooms,
    RemoveRooms,
    BuildRooms,
    RushRooms,
    DeployItems,
    Paint,
    BuyAmmo,
    RushAmmo,
    DiscardAmmo,
    EditOrders,
    Research,
    RushResearch,
    UpgradeShip,
    RushShip,
    AnswerApplicants,
}
