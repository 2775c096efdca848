/*
 * Numbers alliance ranks from None (0) to FleetAdmiral (7), with Starbase set apart at 100.
 */
namespace Orvane.Model.Shared.Enums;

public enum AllianceMembership
{
    None,
    Candidate,
    Ensign,
    Lieutenant,
    Major,
    Commander,
    ViceAdmiral,
    FleetAdmiral,
    Starbase = 100,
}
