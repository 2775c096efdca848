using Orvane.Game.Net.Account;

namespace Orvane.Game.Social.Chat;

/// <summary>Whoever is at the helm of a starbase reads the chats and says nothing.</summary>
internal static class StarbaseMute
{
    public static bool Allows()
    {
        if (UserManager.stationLogin) AlertController.ShowAlert("小问题".Translate(), "联盟基地暂不支持发言".Translate());
        return !UserManager.stationLogin;
    }
}
