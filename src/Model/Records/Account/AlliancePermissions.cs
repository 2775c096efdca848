using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Account;

/// <summary>What a member of a fleet may do there. Each rank may do all that the ranks below it may.</summary>
public sealed class AlliancePermissions
{
    private AllianceMembership rank;

    public bool canApprove => rank >= AllianceMembership.Lieutenant;
    public bool canView => rank >= AllianceMembership.Lieutenant;
    public bool canDeployCrew => rank >= AllianceMembership.Lieutenant;

    public bool canMoveRoom => rank >= AllianceMembership.Major;
    public bool canBuyAmmo => rank >= AllianceMembership.Major;
    public bool canEditAI => rank >= AllianceMembership.Major;

    public bool canKick => rank >= AllianceMembership.Commander;
    public bool canRemoveRoom => rank >= AllianceMembership.Commander;
    public bool canDiscardAmmo => rank >= AllianceMembership.Commander;
    public bool canDeployItem => rank >= AllianceMembership.Commander;
    public bool canBuildRoom => rank >= AllianceMembership.Commander;
    public bool canPaint => rank >= AllianceMembership.Commander;
    public bool canSpeedUpAmmo => rank >= AllianceMembership.Commander;

    public bool canSpeedUpBuild => rank >= AllianceMembership.ViceAdmiral;
    public bool canUpgradeShip => rank >= AllianceMembership.ViceAdmiral;
    public bool canResearch => rank >= AllianceMembership.ViceAdmiral;
    public bool canEditAlliance => rank >= AllianceMembership.ViceAdmiral;

    public void SetAllianceUserPermissions(AllianceMembership allianceMembership) => rank = allianceMembership;
}
