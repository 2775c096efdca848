using Orvane.Game.Net.Account;

namespace Orvane.Game.Social.Chat;

/// <summary>Visitors of a starbase read the chats and say nothing. Only the regional game has them, in its language.</summary>
internal static class StarbaseSilence
{
    public static bool Allows()
    {
        if (UserManager.stationLogin) AlertController.ShowAlert("小问题", "联盟基地暂不支持发言");
        return !UserManager.stationLogin;
    }
}
