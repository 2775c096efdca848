/*
 * Gives an account one role, numbered from 0 to 17. These aren't bits, so roles can't be combined.
 */
namespace Orvane.Model.Shared.Enums;

public enum UserType
{
    Unverified,
    Verified,
    Administrator,
    Banned,
    Backer,
    Mission,
    UserTypePaying,
    UserTypeJailBroken,
    UserTypeAlliance,
    UserTypeModerator,
    UserTypeTemplate,
    UserTypeCommunityManager,
    SyncUser,
    UserTypeDesigner,
    UserTypeLiveOps,
    UserTypeTest,
    UserTypeDisabled,
    UserTypeRobot,
}
