using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Net.Transport;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Widgets.Texts;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>While an opponent is searched, and while the player makes up their mind about one.</summary>
public sealed partial class InspectUI
{
    /// <summary>Times to decide in, in seconds.</summary>
    private const int TimeToDecide = 30, TimeForChallenge = 300, TimeForScan = 60;

    public SceneObject matchmakingButtonsPanel = null!, battleNotice = null!, timeToDecideText = null!, activeHazardsPanel = null!,
        matchmakingKeepLookingButtonText = null!, matchmakingKeepLookingCostIcon = null!;
    public Image scanEffect = null!, hazardEffect = null!, matchmakingStartBattleIcon = null!;
    public Text battleNoticeText = null!, matchmakingStartBattleButtonText = null!, matchmakingStarsText = null!;
    public Button matchmakingCancelButton = null!, matchmakingKeepLookingButton = null!, matchmakingStartBattleButton = null!,
        matchmakingStarsButton = null!;
    public GSAnimateText matchmakingMiddleScreenText = null!;
    public WinStreak pvpRewardPanel = null!;
    public Template hazardInfoButtonTemplate = null!;

    private Routine? countdown, decision;
    private Tween? scanning;
    private DateTime matchmakingTimerEndDate;

    private static Setting Settings => SettingsManager.Instance.settings;
    private static OvBattle? Battle => BattleManager.Instance.currentBattle;

    /// <summary>False in the legendary league, where one opponent is found and no other.</summary>
    private static bool CanKeepLooking =>
        BattleManager.Plan.battleType == BattleType.PVP && !IsReplay && BattleManager.Plan.RevengeOvBattle == null
        && ((TournamentManager.Instance.IsOpen && BattleManager.Plan.isTournamentMatching) || !HasLegendaryAttack
            || !Settings.IsFlagEnabled(SettingFlags.LegendaryLeague));

    /// <summary>Shows the bar while a search runs, or a replay loads.</summary>
    public void ShowMatchmakingUI(bool isReplay)
    {
        Object.Active = matchmakingButtonsPanel.Active = true;
        inspectButtonsPanel.Active = adminPanel.Active = false;
        ResetMatchmakingUI(true);
        pvpRewardPanel.Object.Active = !isReplay && BattleManager.Plan.battleType == BattleType.PVP && WinStreak.Task != null;
        SetAnimateString(isReplay ? "LOADING REPLAY" : "SEARCHING", ani: true);
        matchmakingStartBattleButtonText.Value = (isReplay ? "GO!" : "Attack").Translate();
        matchmakingStartBattleIcon.Sprite = Stage.Sprites.Find(isReplay ? "ui/icon/play" : "ui/icon/battle");
        ShowNotice(isReplay ? "" : BattleManager.Plan.battleType == BattleType.Friendly
            ? "This is a friendly challenge. No ammo will be used, no loot or xp rewards.".Translate() : BattleBonus.Tell(null));
        Object.Alpha = 0;
        Object.Fade(1, FadeSeconds);
    }

    /// <summary>The large text in the middle, with running dots.</summary>
    public void SetAnimateString(string text, bool ani)
    {
        matchmakingMiddleScreenText.StopAnimate();
        matchmakingMiddleScreenText.TextComp.Value = text.Translate();
        if (ani) matchmakingMiddleScreenText.StartAnimate();
    }

    /// <summary>Shows an opponent; the player has some time to decide.</summary>
    private void MatchFound(OvBattle thisOvBattle, OvShip targetOvShip, OvUser targetOvUser)
    {
        targetShip = targetOvShip;
        targetUser = targetOvUser;
        targetInfoPanel.Active = true;
        NameTarget("???");
        if (!thisOvBattle.isReplay)
        {
            targetStatsPanel.ShowDefaultMatchInfo(thisOvBattle);
            targetStatsPanel.Object.Active = thisOvBattle.BattleType != BattleType.Friendly && !targetStatsPanel.IsEmpty;
            OfferNextSearch();
            if (thisOvBattle.BattleType != BattleType.Friendly) ShowNotice(NoticesOf(thisOvBattle));
        }
        ShowHazard(thisOvBattle.Background);
        bool isTimed = !thisOvBattle.isReplay && thisOvBattle.LeagueType != LeagueType.Legendary
            && thisOvBattle.BattleType is not (BattleType.Mission or BattleType.Friendly or BattleType.PVE);
        countdown?.Stop();
        SetAnimateString("", ani: false);
        timeToDecideText.Active = isTimed;
        if (isTimed) countdown = Run(MatchMakingTimer(thisOvBattle.ChallengeDesign == null ? TimeToDecide : TimeForChallenge));
    }

    private void EnableMatchmakingButtons()
    {
        matchmakingCancelButton.Interactable = true;
        ShowButton(matchmakingStartBattleButton, isOffered: true);
        ShowButton(matchmakingKeepLookingButton, CanKeepLooking);
        bool isMissionBase = IsOfMission && targetShip?.ShipDesign?.ShipType == ShipType.Alliance;
        scanButton.Object.Active = !IsReplay && CanScan && !isMissionBase && !IsMate;
        toggleViewButton.Object.Active = false;
        OfferScan();
    }

    private void ScanShip(ShipEntity targetShipEntity)
    {
        foreach (Button button in new[] { scanButton, matchmakingStartBattleButton, matchmakingKeepLookingButton, matchmakingCancelButton })
            button.Interactable = false;
        targetShipEntity.Figure?.SetRoomLayersOpacity(1);
        if (Battle is { } battle && (battle.ChallengeDesign == null || battle.isReplay))
            matchmakingTimerEndDate = matchmakingTimerEndDate.AddSeconds(TimeForScan);
        scanEffect.Object.Active = true;
        scanEffect.Box.Scale = Vector2.One;
        scanning?.Stop();
        scanning = scanEffect.Object.Grow(new Vector2(0.01f, 1), FadeSeconds).Swinging();
    }

    /// <summary>Shows all that the scan has found.</summary>
    private void FinishScanAnimation()
    {
        foreach (Button button in new[] { matchmakingCancelButton, matchmakingStartBattleButton, matchmakingKeepLookingButton })
            button.Interactable = true;
        StopScan();
        toggleViewButton.Object.Active = true;
        scanButton.Object.Active = false;
        if (Battle is { } battle) targetStatsPanel.ShowStakes(battle);
        NameTarget(targetUser?.Trophy.ToWholeString());
        targetHpPanel.Active = true;
        if (targetShip != null) UpdateTargetHpPanel(targetShip);
    }

    public void ResetMatchmakingUI(bool showCancelButton)
    {
        countdown?.Stop();
        decision?.Stop();
        StopScan();
        matchmakingCancelButton.Interactable = showCancelButton;
        foreach (Button button in new[] { matchmakingStartBattleButton, matchmakingKeepLookingButton, scanButton })
            ShowButton(button, isOffered: false);
        toggleViewButton.Object.Active = false;
        targetStatsPanel.Object.Active = false;
        targetInfoPanel.Active = false;
        targetHpPanel.Active = false;
        activeHazardsPanel.Active = false;
        hazardEffect.Object.Active = false;
        timeToDecideText.Active = false;
        SetAnimateString("", ani: false);
    }

    public void UpdateTargetHpPanel(OvShip thisTargetShip)
    {
        double points = Math.Max(0, Math.Round(thisTargetShip.Hp, 1));
        targetHpText.Value = $"{"HP".Translate()}: {points.Written("0.#")}";
        targetHpBarContainer.Show((int)(thisTargetShip.MaxHp / 100), thisTargetShip.Hp);
    }

    protected override void Start()
    {
        pvpRewardPanel.lookAtTasks = LookAtTasks;
        Follow(static () => My.User.Credits >= Scanning.Price, canPay =>
            scanButtonText.Color = scanPriceText.Color = PriceColor.Of(canPay));
    }

    /// <summary>They are at home. A search from the map is there already.</summary>
    private static void LookAtTasks()
    {
        Action look = static () => LadderMenuPanel.Open(LadderMenuTab.Tasks);
        bool isAtHome = GameController.CurrentScene == GameSceneName.MainScene;
        if (!isAtHome) BattleManager.Plan = BattleManager.Plan with { WayBack = look };
        MatchmakingController.Instance?.CancelBattle();
        if (isAtHome) look();
    }

    private static void ShowButton(Button button, bool isOffered)
    {
        button.Interactable = isOffered;
        if (button.Object.Active == isOffered) return;
        button.Object.Active = isOffered;
        button.Object.Alpha = 0;
        button.Object.Fade(1, FadeSeconds);
    }

    /// <summary>What the next opponent costs, or how many attempts for stars are left.</summary>
    private void OfferNextSearch()
    {
        bool isFree = My.User.NextSearchPrice() == null;
        matchmakingKeepLookingButtonText.Active = isFree;
        matchmakingKeepLookingCostIcon.Active = !isFree;
        bool hasChance = TournamentManager.Instance.HasBonusStars;
        matchmakingStarsButton.Interactable = hasChance;
        matchmakingStarsText.Value = hasChance ? StakeTexts.GetStarChanceText(BattleManager.Instance.starChance)
            : TournamentManager.Instance.IsOpen && BattleManager.Plan.isTournamentMatching ? TournamentManager.Instance.TellAttempts() : "";
    }

    private static string NoticesOf(OvBattle battle) => string.Join('\n', new[]
    {
        battle.HasStation ? "A starbase helps them from afar.".Translate() : "",
        BattleBonus.Tell(battle),
        BattleTolls.Accept(My.User, My.Ship, battle).Words,
        IsArmed ? "" : "No weapon aboard your ship.".Translate(),
        // Whoever is led into the fight can't follow the advice.
        IsLed ? "" : TellEmptyRooms(),
    }.Where(static line => line.Length > 0));

    private static bool IsLed =>
        TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep is TutorialStep.TapSecondMission or TutorialStep.MidBreak;

    private static bool IsArmed => My.Ship.OvMainRooms.Any(static room =>
        room is { RoomStatus: RoomStatus.Normal or RoomStatus.Upgrading, RoomDesign.IsWeapon: true });

    internal static string TellEmptyRooms()
    {
        string rooms = string.Join(", ", My.Ship.OvMainRooms
            .Where(static room => room.RoomStatus == RoomStatus.Normal && My.Ship.LacksAmmunition(room))
            .Select(static room => room.RoomDesign!.RoomNameWithoutLevel).Distinct());
        return rooms.Length > 0 ? "Empty aboard your ship: {0}".Translate(rooms) : "";
    }

    private void ShowNotice(string notice)
    {
        battleNotice.Active = notice.Length > 0;
        battleNoticeText.Value = notice;
    }

    private void ShowHazard(OvBackground? place)
    {
        bool isDangerous = FeatureManager.hazardsEnabled && place is { HazardType: not HazardType.None };
        activeHazardsPanel.Active = isDangerous;
        hazardEffect.Object.Active = isDangerous && place!.HazardEffectSprite != null;
        if (!isDangerous) return;
        hazardInfoButtonTemplate.Fill(activeHazardsPanel, [place!],
            static (HazardInfoButton button, OvBackground danger) => button.SetHazardBackground(danger));
        hazardEffect.SetPicture(place!.HazardEffectSprite);
    }

    private IEnumerator MatchMakingTimer(int seconds)
    {
        matchmakingTimerEndDate = My.Now.AddSeconds(seconds);
        while (matchmakingTimerEndDate - My.Now is { Ticks: > 0 } left)
        {
            matchmakingMiddleScreenText.TextComp.Value = $"{(int)left.TotalSeconds}";
            yield return null;
        }
        matchmakingMiddleScreenText.TextComp.Value = "";
        // On the map the way home lies below "Attack", which some press in the last moment.
        Stage.IgnoreInput(AlertController.UnheardSeconds);
        MatchmakingController.Instance?.CancelBattle();
    }

    private void StopScan()
    {
        scanning?.Stop();
        scanEffect.Object.Active = false;
    }

    private void CancelBattleButtonClicked() => MatchmakingController.Instance?.CancelBattle();

    private void ShowStarChanceInfo() => AlertController.ShowAlert("Star Chance".Translate(),
        "This indicates the likelihood that you're able to find a battle that has Stars as a victory reward.".Translate());
}
