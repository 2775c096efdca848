/*
 * Downloads the regional server's switches and answers questions about them for the rest of the
 * game. DownloadConfigDesign stores the reply and has ParseConfigData unpack its bit masks into
 * the two dictionaries, which tell the open kinds of activities and the open activities within
 * them. The switches for the QQ group come from a request of their own. Each getter works before a
 * download too, on default values.
 */
using System.Globalization;
using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Regional.Channel.Switches;

/// <summary>What the regional server switches on and off while the game runs.</summary>
public sealed partial class ActivityConfigManager : SingletonManager<ActivityConfigManager>
{
    /// <summary>
    /// An account's first day counts as day 0, so days 0 to 6 are the week. The ship has to be
    /// above the level, which means 3 or more.
    /// </summary>
    private const int FirstWeek = 7, LevelOfNovices = 2;

    /// <summary>The activities of each type, in the order in which they are shown.</summary>
    private static readonly (ChinaActivityType Type, ActivityID[] Activities)[] chinaActivityTypeContainers =
    [
        (ChinaActivityType.RiduDivStore, [ActivityID.RiduDivStore]),
        (ChinaActivityType.Theme,
            [ActivityID.ThemeActivity, ActivityID.ThemeTask, ActivityID.ThemeDailyGift, ActivityID.ThemeLimitedGift, ActivityID.ThemeShop]),
        (ChinaActivityType.DysonSphere, [ActivityID.DysonSphere, ActivityID.DailyTasks, ActivityID.DailyStageReward]),
        (ChinaActivityType.PurchasePanel,
        [
            ActivityID.BoostingGift, ActivityID.LevelGift, ActivityID.PurchaseRebate, ActivityID.MonthlySupply, ActivityID.ContinuePurchase,
            ActivityID.ConsumeTask, ActivityID.StarrySkyTreasure,
        ]),
        (ChinaActivityType.NovicePanel,
        [
            ActivityID.NoviceTripleRecharge, ActivityID.NoviceTask, ActivityID.NovicePasses, ActivityID.NoviceSpecialOfferPack,
            ActivityID.NoviceFreeGift, ActivityID.NoviceChargeTotal, ActivityID.NoviceExchange,
        ]),
    ];

    private ActivityConfigData? _configData;
    private QQConfigData? _qqConfigData;

    /// <summary>Which buttons the column of activities has. What is here once stays as it is.</summary>
    public Dictionary<ChinaActivityType, bool> isShowAcTypeIcon { get; } = [];

    /// <summary>Which activities are open. Those of a kind without a button are absent.</summary>
    public Dictionary<ActivityID, bool> isShowAcId { get; } = [];

    /// <summary>
    /// Before the first download each read gets a fresh object with the defaults, such as a
    /// heartbeat of 1, so the getters need no check for null.
    /// </summary>
    private ActivityConfigData Switches => _configData ?? new();

    public void DownloadConfigDesign(Action<Outcome>? handler)
    {
        // Read once, because the checksum is made from the same moment that is sent as
        // clientDateTime.
        DateTime time = My.Now;
        Send(Request.JsonPost("/php/setting/global8.php").With(new ConfigRequest
        {
            pf = $"{BaseChannelSDK.Instance.GetPlatformType()}",
            clientVer = BuildInfo.Version,
            clientDateTime = $"{time:s}",
            checksum = Request.ChecksumAt(time),
            accessToken = UserManager.Instance.userLogin.accessToken,
        }), handler, reply =>
        {
            // Replaced before it is parsed, since ParseConfigData reads the field. The getters
            // follow the latest reply, whereas the dictionaries keep the first answer for each
            // key.
            _configData = OvJsonObject.Create<ActivityConfigData>(reply.Text);
            ParseConfigData();
        });
    }

    public void DownloadQQConfigDesign(Action<Outcome>? handler) =>
        Send(Request.JsonPost("/php/setting/QQ.php").With(new QQRequest { pf = $"{BaseChannelSDK.Instance.GetPlatformType()}" }), handler,
            reply => _qqConfigData = OvJsonObject.Create<QQConfigData>(reply.Text));

    /// <summary>Null before the first download.</summary>
    public ActivityConfigData? GetConfigData() => _configData;

    /// <summary>How many heartbeats of the game make one for the operator.</summary>
    public int GetHeartCD() => Switches.heartbeat;

    /// <summary>True in the first week of an account, once it has a ship to speak of.</summary>
    public bool GetIsNoviceShow()
    {
        if (!My.Place.Offers.Advertises || _configData?.ActivityInfo is not { Reg7: > 0 }
            || My.ShipIfAny is not { ShipId: > 0 } ship) return false;
        // Whole dates are compared, not hours. An account made late on the 1st has its day 1 from
        // midnight on; it still qualifies on the 7th (6 days) and no longer on the 8th (7 days).
        int days = (My.Now.Date - My.User.CreationDate.Date).Days;
        // A ship without a design gives null here, and comparing null with a number is false.
        return days < FirstWeek && ship.ShipDesign?.ShipLevel > LevelOfNovices;
    }

    public bool GetIsCDK() => Switches.isCDK != SwitchCodes.GiftCodes;
    public bool GetIsDove() => Switches.isDove != SwitchCodes.DoveStore;
    public bool GetIsBbs() => Switches.isBbs != SwitchCodes.Forum;
    public bool GetIsFeedback() => Switches.isFeedback != SwitchCodes.Feedback;
    public bool GetIsWXService() => Switches.isWXService != SwitchCodes.Service;
    public bool GetIsTutorial() => Switches.isTutorial != SwitchCodes.Handbook;
    public bool GetIsPopTutorial() => Switches.isPopTutorial != SwitchCodes.OpenHandbook;
    public bool GetIsUGC() => Switches.isUGC == SwitchCodes.PlayersContent;
    public bool GetIsShowHaoPing() => Switches.isDoubleFestival != SwitchCodes.ReviewGift;
    /// <summary>
    /// Unlike the switches that hold a code for off, this one is false until its own download has
    /// arrived.
    /// </summary>
    public bool GetIsQQShow() => _qqConfigData?.isQQ == 1;
    public string GetQQGroupNumber() => $"{_qqConfigData?.QQ}";
    public string GetQQGroupCodeKey() => _qqConfigData?.codeKey ?? "";

    private void ParseConfigData()
    {
        // A missing ActivityType, or one that isn't a number, leaves both dictionaries as they
        // are.
        if (_configData == null || !int.TryParse(_configData.ActivityType, CultureInfo.InvariantCulture, out int types)) return;
        foreach ((ChinaActivityType type, ActivityID[] activities) in chinaActivityTypeContainers)
        {
            // The type's own number is its place in the mask. A mask of 5, which is 101 in binary,
            // opens the types numbered 1 and 3.
            bool isOpen = Has(types, (int)type);
            isShowAcTypeIcon.TryAdd(type, isOpen);
            if (!isOpen) continue;
            // Each type has a second mask for its own activities, where places count from 1 again.
            int mask = OpenOnes(type);
            // The last three digits of an activity's number are its place: 2003 would give 3,
            // which is open when the mask contains 4. Places have to stay within 1 to 32, because
            // a shift of an int uses only five bits of its count and would wrap around to another
            // place.
            foreach (ActivityID activity in activities) isShowAcId.TryAdd(activity, Has(mask, (int)activity % 1000));
        }
    }

    /// <summary>
    /// Without ActivityInfo the mask is 0, so the activities of an open type are entered as closed
    /// instead of being absent.
    /// </summary>
    private int OpenOnes(ChinaActivityType type) => _configData?.ActivityInfo is not { } open ? 0 : type switch
    {
        ChinaActivityType.RiduDivStore => open.RiduDivStore,
        ChinaActivityType.Theme => open.Theme,
        ChinaActivityType.DysonSphere => open.DysonSphere,
        ChinaActivityType.PurchasePanel => open.PurchasePanel,
        _ => open.Reg7,
    };

    /// <summary>Places count from 1.</summary>
    private static bool Has(int mask, int place) => (mask >> (place - 1) & 1) != 0;

    private sealed class ConfigRequest : Jsonable
    {
        public string clientVer { get; set; } = "";
        public string pf { get; set; } = "";
        public string argument { get; set; } = "0";
        public string clientDateTime { get; set; } = "";
        public int checksum { get; set; }
        public string accessToken { get; set; } = "";
    }

    private sealed class QQRequest : Jsonable
    {
        public string pf { get; set; } = "";
    }
}
