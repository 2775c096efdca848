using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Crew;
using Orvane.Game.Store.Offers;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What the player has won.</summary>
public sealed class VictoryPanel : ResultPanel
{
    private const float ExperienceDelay = 4.5f, ArrivalDelay = 2;
    private const int MembersLevel = 2;

    public SceneObject victoryRewardsPanel = null!, gainsRow = null!, victoryRewardsVIPPanel = null!, memberRow = null!,
        victoryRewardsVIPBlocker = null!, nextBattleText = null!, victoryRankPanel = null!;
    public ChinaLeagueMainPlayerItem winner = null!, loser = null!;
    public Button victoryRewardsVIPJoinButton = null!;
    public Text ExpText = null!, waitingText = null!, missedText = null!;
    public Template gainTemplate = null!, learnedTemplate = null!;

    private bool isJoining;

    /// <summary>Whom a mission has brought, until the player has heard of them.</summary>
    private CharacterDesign[] newcomers = [];

    protected override BattleEnd Sample => BattleEnd.Sample(OutcomeType.AttackerWon);

    protected override string? Message => base.Message ?? Subject.Cause;

    private static bool IsMember => My.User.IsVIP;

    /// <summary>An old battle tells what its attacker's crew have learned then. Whoever was attacked has learned nothing.</summary>
    private int Experience => Subject.IsDefender ? 0 : BattleSpoils.ExperienceFor(
        Subject.IsReplay && Subject.Battle.AttackingOvUser is { } attacker ? attacker : My.User, Subject.Battle, Subject.Outcome);

    /// <summary>Whoever watches an old battle gets nothing for it.</summary>
    private IEnumerable<BattleGain> Gains => Subject switch
    {
        { IsReplay: true } => [],
        { Battle.BattleType: BattleType.NewLeagueBrawl } => BattleGain.Items(Subject.Battle),
        { IsForSport: true } => [],
        _ => Subject.Won,
    };

    public override void ShowMenu()
    {
        BattleGain[] gains = [.. Gains];
        foreach (BattleGain gain in gains) gainTemplate.Create<VictoryRewardsGenericItem>(gainsRow).ShowWin(gain, IsMember);
        string? missed = WaitingReward.TextForMissed(gains.Select(static gain => gain.Missed).OfType<OvResourceGroup>());
        missedText.Value = missed ?? "";
        missedText.Object.Active = missed != null;
        BattleGain[] raised = [.. gains.Where(static gain => gain.ForMembers > 0)];
        foreach (BattleGain gain in raised) gainTemplate.Create<VictoryRewardsGenericItem>(memberRow).ShowForMembers(gain);
        victoryRewardsPanel.Active = gains.Length > 0;
        victoryRewardsVIPPanel.Active = raised.Length > 0 && (IsMember || My.ShipLevel > MembersLevel);
        // This battle is booked: who joins now has more of the next one.
        victoryRewardsVIPBlocker.Active = nextBattleText.Active = !IsMember;
        Follow(() => !IsMember && !isJoining && !Configuration.udpIAPBuild, canJoin => victoryRewardsVIPJoinButton.Object.Active = canJoin);
        victoryRewardsVIPJoinButton.Interactable = !Configuration.Instance.BattleVerificationMode;
        ShowRanks();
        ShowExperience();
        base.ShowMenu();
        Follow(() => WaitingReward.TextFor(Subject), waiting =>
        {
            waitingText.Value = waiting ?? "";
            waitingText.Object.Active = waiting != null;
            // Below the banner there is room for one of them: what becomes of the prizes, or why the battle was won.
            messageText.Object.Active = Message != null && (missed ?? waiting) == null;
        });
        if (!Subject.IsReplay) newcomers = Newcomers.Of(BattleManager.Instance.missionEvent?.RewardItems);
        Object.After(ArrivalDelay, WelcomeCrew);
    }

    /// <summary>Whoever goes on before the newcomers have come hears of them all the same.</summary>
    public override void CloseMenu(Action? endAction)
    {
        base.CloseMenu(endAction);
        if (!isShown) WelcomeCrew();
    }

    /// <summary>Whoever has won marches on the spot, in what they fought with; so do the shades of those who fell for it.</summary>
    protected override CharacterUIEntity ShowFighter(OvCharacter member)
    {
        CharacterUIEntity fighter = CreateFigure(member);
        SceneObject place = fighter.Object!.Parent!, bars = fighter.Figure!.barContainer!;
        bars.Active = true;
        place.Box.Size = place.Box.Size with { X = bars.Box.Size.X };
        IEnumerable<CharacterPartObject> movingParts = fighter.Figure.parts.Where(static part =>
            part.OvCharacterPart?.CharacterPartType != CharacterPartType.Body);
        foreach (CharacterPartObject part in movingParts)
        {
            part.ShowWalkNew();
            part.AnimatePartForever();
        }
        if (LearnedBy(member) is > 0 and int learned)
            learnedTemplate.Create<Text>(place).Value = $"{learned}";
        return fighter;
    }

    /// <summary>In the league, battles are about places.</summary>
    private void ShowRanks()
    {
        LeagueRanks? ranks = LeagueRanks.Of(Subject);
        victoryRankPanel.Active = ranks != null;
        if (ranks == null) return;
        winner.SetData(ranks.Winner, ranks.BringsHonor);
        loser.SetData(ranks.Loser, honor: false);
    }

    private int LearnedBy(OvCharacter member) => BattleExperience.GainOf(member, Experience, Subject.Fallen.Contains(member));

    private void ShowExperience()
    {
        int gain = Experience;
        ExpText.Value = $"{"EXP".Translate()} +{gain}";
        // It keeps its place, so that nothing moves when it comes.
        ExpText.Object.Alpha = 0;
        if (gain > 0) Object.After(ExperienceDelay, () => ExpText.Object.Alpha = 1);
    }

    /// <summary>They beam in beside the others.</summary>
    private void WelcomeCrew()
    {
        if (isShown)
            foreach (CharacterDesign newcomer in newcomers) BeamIn(newcomer);
        Newcomers.Welcome(newcomers);
        newcomers = [];
    }

    private void BeamIn(CharacterDesign newcomer)
    {
        OvCharacter member = new() { CharacterDesignId = newcomer.CharacterDesignId, CharacterName = newcomer.CharacterDesignName };
        member.InitializeCharacter();
        CrewFigure figure = CreateFigure(member).Figure!;
        AnimationManager.Instance.CreateAnimationObject(AnimationManager.Instance.GetAnimationByKey("TeleportAnimationArrived"),
            "AnimationObject", default, figure.Object, destroy: true);
        SoundManager.Instance.PlaySound("newCharacter.ogg");
    }

    /// <summary>After a fight on foot one press is enough: the drawer beside the button tells what members get.</summary>
    private void OpenSubscriptionInfoPanel()
    {
        if (GameController.CurrentScene != GameSceneName.AdventureScene)
        {
            SubscriptionInfoPanel.Open();
            return;
        }
        isJoining = true;
        SubscriptionInfoPanel.Buy(this.WhileHere(_ => isJoining = false));
    }
}
