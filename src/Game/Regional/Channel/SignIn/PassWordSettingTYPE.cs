namespace Orvane.Game.Regional.Channel.SignIn;

/// <summary>Why a password is set. The operator's service does the same for all.</summary>
public enum PassWordSettingTYPE
{
    None = 0,
    Setting = 1,
    Registration = 2,
    Change = 3,
}
