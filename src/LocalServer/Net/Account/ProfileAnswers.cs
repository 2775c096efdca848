using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What players set in their accounts.</summary>
internal static class ProfileAnswers
{
    /// <summary>The others tell what a player bought or did, or was forbidden.</summary>
    private const UserStatus FreeToChoose = UserStatus.MutePublicChat | UserStatus.MuteDonation | UserStatus.DisableAds
        | UserStatus.DisableGalaxyMap | UserStatus.SkippedTutorial | UserStatus.SkippedTips;

    [Serves("/UserService/AddStatus")]
    private static Reply AddStatus(Player player, UserStatus userStatus) => Change(player, userStatus, true);

    [Serves("/UserService/RemoveStatus")]
    private static Reply RemoveStatus(Player player, UserStatus userStatus) => Change(player, userStatus, false);

    private static Reply Change(Player player, UserStatus status, bool isOn)
    {
        if ((status & ~FreeToChoose) != 0) throw new Refusal("You can't change that yourself.");
        OvUser user = player.Get<OvUser>();
        user.UserStatus = isOn ? user.UserStatus | (int)status : user.UserStatus & ~(int)status;
        user.UpdateDate = player.Now;
        return new Reply(player.Save(user));
    }
}
