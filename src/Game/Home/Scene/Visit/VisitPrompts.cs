using System.Collections;
using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Settings.Account;
using Orvane.Game.Settings.News;
using Orvane.Game.Social;
using Orvane.Game.Social.News;
using Orvane.Game.Startup;
using Orvane.Game.Store.Offers;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Home.Scene.Visit;

/// <summary>What is put before the player, once a visit, as soon as they can use the display.</summary>
public sealed class VisitPrompts : HomePart<VisitPrompts>
{
    public const int LeastLevelForNews = 3;

    private const int LeastLevelForReviews = 4, LastGuidedLevel = 5, IdleSeconds = 5, DaysUntilMissed = 7;

    private static readonly PerRun<bool> hasShownNews = new(), hasNews = new();

    private int secondsSinceLastAction;

    /// <summary>The news is shown once in each run of the game.</summary>
    public static bool newsAlreadyShown { get => hasShownNews.Value; set => hasShownNews.Value = value; }

    public static bool IsVisitorOfNews => My.ShipLevel >= LeastLevelForNews && !TutorialManager.tutorialing;

    /// <summary>What somebody else hasn't read yet.</summary>
    public static void ForgetNews() => hasNews.Value = false;

    /// <summary>Follows the link with which the game was opened.</summary>
    public void CheckDeepLink()
    {
        string link = DeepLinkManager.Instance.deeplinkURL.Split('?')[0];
        switch (link.StartsWith("ovs://", StringComparison.Ordinal) ? link["ovs://".Length..] : link)
        {
            case "news": Display.Open<AnnouncementsMenuPanel>(); break;
            case "subscription": Display.Open<SubscriptionInfoPanel>(); break;
            case "seasonpass": SeasonEntry.Instance?.OpenHeadquarters(); break;
            case "iap": HomeMenus.Instance?.OpenBankMenu(); break;
        }
    }

    public void GuideIdlePlayer() => Run(GuideRoutine());

    /// <summary>A link that led here comes first; otherwise the scene greets the player.</summary>
    public void BeginVisit(Action greet)
    {
        Till.Resume();
        bool isLed = DeepLinkManager.Instance.checkDeepLink && My.ShipLevel >= LeastLevelForNews;
        if (isLed)
        {
            DeepLinkManager.Instance.checkDeepLink = false;
            CheckDeepLink();
        }
        // Beginners get none, nobody gets them in a lesson or twice in a run, and most links lead past them.
        bool newsFollow = isLed ? AnnouncementsMenuPanel.Shown != null : IsVisitorOfNews && !newsAlreadyShown;
        VisitQueue.Instance?.Add(() => ShowLoginRewards(newsFollow));
        if (isLed) EndGreeting();
        else Object.After(0.5f, greet);
    }

    public void ShowAnnouncementsMenuPanel()
    {
        if (TutorialManager.tutorialing)
        {
            EndGreeting();
            return;
        }
        RemindOfRewards();
        if (!newsAlreadyShown) CheckNews();
        VisitOffers.Instance?.ShowOffers();
        ShowNewcomersManual();
        Prefs.Set("PreviousLoginDate", $"{My.User.LastLoginDate:s}");
        PlayerPrefsHelper.Save();
        if (!Edition.Current.HasChannel && Prefs.GetInt("HasReviewed") == 0 && My.ShipLevel >= LeastLevelForReviews
            && BaseChannelSDK.Instance.GetPlatformType() == PlatformType.ChinaGame_iOS)
            ReviewRequestAnswered(true);
        EndGreeting();
    }

    /// <summary>Opens a panel by itself as soon as the player is free for it, if it is due now and still is then.</summary>
    /// <returns>False when it isn't due now.</returns>
    public bool Prompt<T>(Action<T>? tell = null, Func<bool>? isDue = null) where T : MenuPanel =>
        VisitQueue.Instance?.Add(isDue ?? (static () => true), () =>
        {
            if (Display.Open<T>() is { } panel) tell?.Invoke(panel);
        }) == true;

    /// <summary>Shows a player who does nothing for a while what they could do next.</summary>
    private IEnumerator GuideRoutine()
    {
        GuideController guide = GuideController.Instance;
        while (My.ShipLevel <= LastGuidedLevel)
        {
            // Whoever has ordered what they were led to looks for something new.
            if (guide.GetCurrentGuideAchievementDesign(out AchievementDesign? goal) && !guide.LeadsOn(goal)) guide.EndGuide();
            bool isBusy = MenuPanelController.IsMenuPanelOpen || !TutorialManager.TutorialCompleted
                || guide.GetCurrentGuideAchievementDesign(out _)
                || guide.GetCurrentGuideType() == GuideType.StartGuide && !TutorialManager.tutorialing;
            secondsSinceLastAction = isBusy ? 0 : secondsSinceLastAction + 1;
            if (secondsSinceLastAction > IdleSeconds)
            {
                secondsSinceLastAction = 0;
                if (RoomManager.Instance.FirstMine is { } mine)
                    guide.StartGuide(new AchievementDesign { GuideType = GuideType.BuyRoom, GuideArgument = mine.RoomDesignId });
                // Nobody is sent into a fight, but what they have won there waits.
                else if (AchievementManager.Instance.GetNextGuidedAchievement() is { } next
                    && (next.IsReached() || next.AchievementDesign!.GuideType != GuideType.PVP))
                    guide.StartGuide(GuideType.StartGuide);
                // The goal of the next hull waits for the last one's reward, which a full store can't take. The hull needn't.
                else if (My.Place.Standing.Learns && My.Ship.UpgradeShipDesignId == 0)
                    guide.StartGuide(new AchievementDesign { GuideType = GuideType.BuyShip });
            }
            yield return Yielders.Get(1);
        }
    }

    /// <summary>Once all that waits has been read, the server needn't keep it for the next start.</summary>
    private static void EndGreeting()
    {
        if (My.Place.Standing.HasCareer) VisitQueue.Instance?.Add(UserManager.Instance.ConfirmGreeting);
    }

    /// <summary>What the player got for coming back, and what others took meanwhile.</summary>
    /// <param name="newsFollow">They tell the rest.</param>
    private static void ShowLoginRewards(bool newsFollow)
    {
        List<OvResourceGroup> rewards = OvResourceGroup.ParseList(UserManager.loginRewardsString);
        UserManager.loginRewardsString = "";
        UserManager greeter = UserManager.Instance;
        if (rewards.Count > 0) AlertController.ShowRewardsAlert("Rewards Claimed!".Translate(),
            $"{TellOfAttacks()}{TellOfTill()}{"Welcome back!".Translate()} {
                "You have received the following rewards:".Translate()}", rewards,
            closeAction: newsFollow ? greeter.ConfirmGift : greeter.ConfirmGreeting);
        else if (!greeter.isGreeted && !newsFollow && TellOfAttacks().TrimEnd() is { Length: > 0 } attacks)
            AlertController.ShowAlert("Welcome back!".Translate(), attacks, closeAction: greeter.ConfirmGreeting);
    }

    /// <summary>Who has attacked meanwhile, and what that took or brought.</summary>
    private static string TellOfAttacks()
    {
        LoginSummary summary = LoginSummary.CalculateSummaries();
        string loot = Goods(summary.MineralsLost, summary.GasLost), left = Goods(summary.totalMineralsGained, summary.totalGasGained);
        string[] lines =
        [
            summary.DefeatsCount == 0 ? "" : "Your ship has been beaten {0:once|# times} since your last login."
                .Translate(summary.DefeatsCount) + (loot.Length == 0 ? "" : " " + "They took {0}.".Translate(loot))
                + (summary.TrophiesLost == 0 ? "" : " " + "It cost you {0:# trophy|# trophies}.".Translate(summary.TrophiesLost)),
            left.Length == 0 ? "" : "Whoever lost against your ship left {0} behind.".Translate(left),
            // Some leave nothing else.
            summary.TrophiesWon == 0 ? "" : "Attacks that failed brought you {0:# trophy|# trophies}.".Translate(summary.TrophiesWon),
        ];
        return string.Concat(lines.Where(static line => line.Length > 0).Select(static line => $"{line}\n"));

        static string Goods(int minerals, int gas) =>
            CurrencyNames.List(new(CurrencyType.Mineral, minerals), new(CurrencyType.Gas, gas));
    }

    /// <summary>Whoever was away for long hears what the bank has for them by now.</summary>
    private static string TellOfTill()
    {
        int held = TillHours.Held(My.User, My.Now);
        return Till.TakesMoney || held < 1 || (My.Now - My.User.PreviousLastLoginDate).TotalDays < DaysUntilMissed ? ""
            : $"{"The bank's till has filled up: {0} Ridudiv wait there for you.".Translate(held.ToWholeString())}\n";
    }

    private void RemindOfRewards() => Prompt<ChinaAlertPanel>(static panel =>
    {
        ActivityManager.Instance.isShowFirstAlertReward = false;
        panel.ShowAlertPanel("有未领取奖励".Translate(), "请及时到邮箱领取奖励".Translate());
    }, static () => BaseChannelSDK.Instance.GetPlatformType() == PlatformType.QuickSDK && ActivityManager.Instance.isShowFirstAlertReward
        && MessageManager.Instance.DoseUserHaveRewardMessages());

    private void CheckNews()
    {
        WhatsNewMenuPanel.SetInfoItemsFromNewsDesigns();
        if (!IsVisitorOfNews) return;
        _ = DateTime.TryParse(Prefs.GetText("PreviousLoginDate", $"{My.User.PreviousLastLoginDate:s}"),
            CultureInfo.InvariantCulture, out DateTime previous);
        int latest = SettingsManager.Instance.GetNewsLastIndex();
        int lastRead = Prefs.GetInt("LastReadSystemMessagesDate");
        // Whoever leaves home before it opens finds it when they are back.
        hasNews.Value |= latest != 0 && Prefs.GetInt(WhatsNewMenuPanel.SeenKey, -1) < latest
            || SettingsManager.Instance.liveOps?.NewsUpdateDate > previous
            || MessageManager.Instance.inboxMessageDict.Values.Any(message => SecondsSinceOrigin(message.MessageDate) > lastRead)
            || BattleManager.Instance.GetPvPBattlesFromDate(previous, defendingOnly: true, limit: 1).Count > 0;
        if (!hasNews.Value)
        {
            SummariseSales();
            newsAlreadyShown = true;
            return;
        }
        GameHooks.Current.ReportStep(BuriedPointEnum.PopAnnouncement);
        Prompt<AnnouncementsMenuPanel>(_ =>
        {
            Prefs.Set("LastReadSystemMessagesDate", SecondsSinceOrigin(My.Now));
            hasNews.Value = false;
            newsAlreadyShown = true;
            // Whoever closes the game over them has read them.
            UserManager.Instance.ConfirmGreeting();
        });
    }

    /// <summary>Looks through what was sold meanwhile, which is known once the market has been read.</summary>
    private void SummariseSales()
    {
        Action<Outcome> read = this.WhileHere(_ =>
        {
            GameHooks.Current.ReportStep(BuriedPointEnum.PopAnnouncement);
            Prompt<AnnouncementsMenuPanel>(isDue: static () =>
                !AnnouncementsMenuPanel.alreadySeenThisSession && LoginSummary.CalculateSummaries().HasSummaries);
        });
        if (MessageManager.Instance.shouldLoadMessagesForChatChannel(ChatChannel.Market)) MessageManager.Instance.ListAllOffers(read);
        else read(default);
    }

    private void ShowNewcomersManual() => Prompt<WebViewPanel>(static _ => ActivityManager.Instance.isShowFirstXinShouPanel = false,
        () => My.ShipLevel is >= 3 and <= 5 && !TutorialManager.tutorialing && ActivityManager.Instance.isShowFirstXinShouPanel
            && Prefs.GetInt(WebViewPanel.ClosedKey) == 0
            && ActivityConfigManager.Instance.GetIsTutorial() && ActivityConfigManager.Instance.GetIsPopTutorial());

    /// <summary>Asks for a review in the store, or for a letter about what is wrong.</summary>
    private void ReviewRequestAnswered(bool yes) => AlertController.ShowOptionPanel("Feedback".Translate(), (yes
            ? "Your awesome review helps more people find Orvane. This allows us to add new features to the game! Take 15 "
                + "secs to post a 5 star review?"
            : "Email us your feedback so we can improve the game?").Translate(),
        isYes =>
        {
            if (isYes && yes) WebPages.Open(Configuration.Instance.AppStoreLink);
            else if (isYes) SupportDesk.UserSendEmail(1);
            Prefs.Set("HasReviewed", 1);
            PlayerPrefsHelper.Save();
            ShowDiscordPrompt();
        }, "Yes".Translate(), "No".Translate());

    private void ShowDiscordPrompt() => AlertController.ShowOptionPanel("Discord".Translate(),
        "We have a growing and vibrant official Discord community that you can participate in. Would you like to go there now?".Translate(),
        isYes =>
        {
            if (isYes) WebPages.Open(Configuration.GetDiscordLink());
        }, "Yes".Translate(), "No".Translate());

    private static int SecondsSinceOrigin(DateTime date) => (int)(date - Configuration.Instance.OriginDate).TotalSeconds;
}
