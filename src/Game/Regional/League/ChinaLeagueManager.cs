namespace Orvane.Game.Regional.League;

/// <summary>
/// The regional league with its two games, and the player in them. Panels ask for what they show and read it here:
/// <code>
/// AlertController.ShowWaitPanel();
/// League.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueShopInfo, succeeded =>
/// {
///     if (succeeded) Show(League.ChinaLeagueShopInfo!);
/// }, "0", true);
/// </code>
/// The requests with their replies stand in the file Requests, the saved ships in Ships, the days' supplies in Supplies, and what day it
/// is in Calendar. The records are the server's own (<c>Orvane.Model.Records.League</c>); it answers all of this from its folder League.
/// </summary>
public sealed partial class ChinaLeagueManager : DesignManager<ChinaLeagueManager>
{
    private static readonly PerRun<bool> isDeliveryWaiting = new(static () => true);

    /// <summary>The game that the player is in. The league's requests tell it to the server.</summary>
    public ChinaLeagueGameType currChinaLeagueGameType;

    /// <summary>The day's supplies are still to be shown. They are once in a game, through all its restarts.</summary>
    public static bool showDailyDeliveryPanel { get => isDeliveryWaiting.Value; set => isDeliveryWaiting.Value = value; }

    /// <summary>Each game's settings: the one for a place, then the one for points.</summary>
    public List<ChinaLeagueDataBase> chinaLeagueDataList { get; } = [];

    // Each of these is null until it has been fetched.
    public ChinaLeagueMainData? ChinaLeagueMainData { get; private set; }
    public ChinaCharacterCompositeData? ChinaCharacterCompositeData { get; private set; }
    public ChinaLeagueMainInfo? ChinaLeagueMainInfo { get; private set; }
    public ChinaLeagueRankInfo? ChinaLeagueRankInfo { get; private set; }
    public ChinaLeagueBattleAchievementInfo? ChinaLeagueBattleAchievementInfo { get; private set; }
    public ChinaLeagueWinAchievementInfo? ChinaLeagueWinAchievementInfo { get; private set; }
    public ChinaLeagueShopInfo? ChinaLeagueShopInfo { get; private set; }
    public ChinaLeagueHonorRankInfo? ChinaLeagueHonorRankInfo { get; private set; }

    /// <summary>Somebody whom the player has picked from a ranking.</summary>
    public ChinaLeagueMainInfo? ChinaLeagueHonorRankUserInfo { get; private set; }

    public ChinaLeagueBrawlUserInfo? ChinaLeagueBrawlUserInfo { get; private set; }
    public ChinaLeagueBrawlRankInfo? ChinaLeagueBrawlRankInfo { get; private set; }
    public ChinaLeagueUserInfo? ChinaLeagueUserInfo { get; private set; }
    public ChinaLeagueBrawlPointChangeRecordInfo? ChinaLeagueBrawlPointChangeRecordInfo { get; private set; }

    public void DownLoadChinaCharacterCompositeData(Action<Outcome>? handler) =>
        Send(Request.Json("/WebApi/CompositeService/GetCharacterCompositeDesigns").With("argument", 0).Signed(), handler,
            reply => ChinaCharacterCompositeData = OvJsonObject.Create<ChinaCharacterCompositeData>(reply.Text));
}
