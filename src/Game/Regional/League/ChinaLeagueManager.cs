using Orvane.Game.Net.Transport.Designs;
using Orvane.Game.Net.Transport.Requests;
using Orvane.Game.Regional.League.Crew;
using Orvane.Game.Regional.League.Data;

namespace Orvane.Game.Regional.League;

/// <summary>The regional league with its two games, and the player in them.</summary>
public sealed partial class ChinaLeagueManager : DesignManager<ChinaLeagueManager>
{
    /// <summary>The game that the player is in. The league's requests tell it to the server.</summary>
    public ChinaLeagueGameType currChinaLeagueGameType;

    /// <summary>The day's supplies are still to be shown.</summary>
    public bool showDailyDeliveryPanel = true;

    // Each of these is none until it was fetched.
    public ChinaLeagueMainData? ChinaLeagueMainData { get; private set; }
    public ChinaLeagueMainInfo? ChinaLeagueMainInfo { get; private set; }
    public ChinaLeagueShopInfo? ChinaLeagueShopInfo { get; private set; }
    public ChinaLeagueBrawlUserInfo? ChinaLeagueBrawlUserInfo { get; private set; }
    public ChinaLeagueBrawlRankInfo? ChinaLeagueBrawlRankInfo { get; private set; }
    public ChinaCharacterCompositeData? ChinaCharacterCompositeData { get; private set; }

    /// <summary>Fetches what the type names, or does it. An error is shown to the player; the callback hears whether all went well.</summary>
    public void RequestChinaLeagueInfo(ChinaLeagueDataType type, Action<bool>? del, string argument, bool isautoClose)
    {
        Pending.Note();
        del?.Invoke(false);
    }

    /// <summary>Where the league's services are asked; empty for an unknown type.</summary>
    public string GetUrlByChinaLeagueType(ChinaLeagueDataType type) => Pending.Noted("");

    /// <summary>From 1; -1 when there is no league now.</summary>
    public int CurrentLeagueDay() => Pending.Noted(-1);

    /// <summary>The regional services' way to write a time; anything else is no time.</summary>
    public DateTime StringToDateTime(string timeString) =>
        DateTime.TryParseExact(timeString.Split('.')[0], "s", null, System.Globalization.DateTimeStyles.None, out DateTime time) ? time : default;

    public void DownLoadChinaCharacterCompositeData(OvsDownloadCompletionHandler? handler) =>
        Send(Request.Json("/WebApi/CompositeService/GetCharacterCompositeDesigns").With("argument", 0).Signed(), handler,
            reply => ChinaCharacterCompositeData = OvJsonObject.Create<ChinaCharacterCompositeData>(reply.Text));

    /// <summary>Fetches what is missing of these files, then runs the action.</summary>
    public void DownloadAssetFiles(HashSet<int> requiredFileIDs, Action? endAction)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    public void ClearCache() => Pending.Note();
}
