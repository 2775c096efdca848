namespace Orvane.Model.Shared.Enums;

[Flags]
public enum AvailabilityUserType
{
    NormalUser = 1 << 0,
    AllianceUser = 1 << 1,

    /// <summary>Players of the regional edition alone.</summary>
    RegionalUser = 1 << 2,
}
