using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social;

/// <summary>The player's fleet and its members, and all that the server does for fleets.</summary>
public sealed partial class AllianceManager : SingletonManager<AllianceManager>
{
    private readonly List<OvAlliance> topAlliances = [], topAlliancesSeasonal = [];

    public OvAlliance? PlayerOvAlliance { get => My.User.Alliance; set => My.User.Alliance = value; }
    public bool PlayerIsInDivision => PlayerOvAlliance is { DivisionDesignId: not 0 };

    /// <summary>The ranking as it was last fetched.</summary>
    public List<OvAlliance> GetTopAlliances() => [.. topAlliances];

    public List<OvAlliance> GetTopAlliancesSeasonal() => [.. topAlliancesSeasonal];

    /// <summary>The rank of a name, which may have blanks.</summary>
    public static AllianceMembership MembershipStringToEnum(string memberShipString) =>
        Enum.GetValues<AllianceMembership>().FirstOrDefault(rank =>
            rank != AllianceMembership.Starbase && rank.ToString() == memberShipString.Replace(" ", "", StringComparison.Ordinal));

    /// <summary>The key of a rank's name.</summary>
    public static string GetMembershipString(AllianceMembership membership) => FleetRanks.NameOf(membership);

    /// <summary>Takes the player out of their fleet, in the game alone.</summary>
    public void ResetCurrentAlliance()
    {
        if (SettingsManager.Instance.settings.IsFlagEnabled(SettingFlags.NewTournamentChanges))
            My.User.ServerTournamentBonusScore = 0;
        Belong(null, AllianceMembership.None);
        MessageManager.Instance.ForgetFleet();
        userFleetCollectionDict.Clear();
        // All loans are over: those to the fleet, and those of its members.
        foreach (OvCharacter member in My.ShipIfAny?.Characters ?? []) member.DeploymentDate = GameDate.Origin;
    }

    /// <summary>The player's fleet has another badge or other rules from now on.</summary>
    public void TakeChanges(OvAlliance fleet) => Fly(fleet);

    private void Belong(OvAlliance? fleet, AllianceMembership rank)
    {
        My.User.AllianceMembership = rank;
        Fly(fleet);
    }

    /// <summary>The player's account and ship bear the fleet's name and badge.</summary>
    private void Fly(OvAlliance? fleet)
    {
        OvUser user = My.User;
        PlayerOvAlliance = fleet;
        user.AllianceId = fleet?.AllianceId ?? 0;
        user.AllianceName = fleet?.AllianceName ?? "";
        user.AllianceSpriteId = fleet?.AllianceSpriteId ?? 0;
        My.ShipIfAny?.TakeFleetOf(user);
    }
}
