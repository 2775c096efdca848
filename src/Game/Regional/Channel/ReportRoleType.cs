namespace Orvane.Game.Regional.Channel;

/// <summary>What happened to the captain that a channel is told of.</summary>
public enum ReportRoleType
{
    None = 0,
    CreateRole = 1,
    EnterGame = 2,
    UpdateRole = 3,
    LogoutRole = 4,
}
