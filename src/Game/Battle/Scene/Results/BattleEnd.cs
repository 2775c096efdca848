using Orvane.Game.Battle.Service;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>A battle that is decided, as the player is told of it.</summary>
/// <param name="Home">Where the player goes from here; runs once.</param>
public sealed record BattleEnd(OvBattle Battle, OutcomeType Outcome, bool IsReplay, Action? Home)
{
    /// <summary>The player's crew at the end.</summary>
    public IReadOnlyList<OvCharacter> Survivors { get; init; } = [];

    public IReadOnlyList<OvCharacter> Fallen { get; init; } = [];

    /// <summary>What has decided it, when there is something to say about that.</summary>
    public string? Cause { get; init; }

    /// <summary>What a lost mission calls for.</summary>
    public string Call { get; init; } = "OPTIMIZE YOUR ROOMS AND TRY AGAIN!";

    /// <summary>Where nobody fought there is nothing to cheer, only what it has brought. Whoever watches a flight has seen it.</summary>
    public bool HasBanner { get; init; } = !IsReplay || Outcome != OutcomeType.AttackerRetreated;

    /// <summary>What the player may have to wait for.</summary>
    public EndPhase? Phase { get; init; }

    /// <summary>
    /// Counted before the server books it: that fills the stores, and may bring the player to another league with another reward.
    /// </summary>
    public IReadOnlyList<BattleGain> Won { get; } = IsReplay ? [] : [.. BattleGain.Won(Battle, Outcome)];

    public IReadOnlyList<BattleGain> Lost { get; } = [.. BattleGain.Lost(Battle, Outcome, IsReplay)];

    public bool IsDefender => Battle.IsOwnDefence;

    /// <summary>A won mission is told to its end before the player goes home.</summary>
    public bool HasLastWords => !IsReplay && Outcome == OutcomeType.AttackerWon
        && BattleManager.Instance.missionEvent is { MissionEventType: MissionEventType.Story } or { EndDescriptionTexts.Count: > 0 };

    /// <summary>Nobody wins or loses anything but the battle.</summary>
    public bool IsForSport => Battle.IsForSport();

    public ResultFace Face => ResultFace.Of(Outcome, Battle, IsDefender);

    /// <summary>Nobody is kept here by a panel that can't be shown.</summary>
    public void Show()
    {
        MenuPanel? panel = Face.IsGain ? VictoryPanel.Open(this) : DefeatPanel.Open(this);
        if (panel == null) Home?.Invoke();
    }

    /// <summary>A battle of the player at hand against somebody of their level.</summary>
    internal static BattleEnd Sample(OutcomeType outcome)
    {
        OvMainShip own = My.Ship;
        OvBattle battle = new()
        {
            AttackingShipId = own.ShipId,
            AttackingShipXml = own.Serialize(),
            BattleType = BattleType.PVP,
            AttackerWinRewardsString = $"mineral:1240|gas:860|ridudiv:1|xp:300|item:{own.ItemsBelongingToShip[0].ItemDesignId}x3",
            AttackerLoseRewardsString = "mineral:620|gas:430",
            WinTrophyResult = 25,
            LoseTrophyResult = 14,
        };
        OvMainCharacter[] crew = [.. own.OvMainCharacters];
        return new(battle, outcome, IsReplay: false, null)
        {
            Survivors = crew[1..],
            Fallen = crew[..1],
            Cause = (outcome == OutcomeType.AttackerWon ? "You have hit their hull harder than they hit yours."
                : "Your weapons were broken too long. Break theirs first: AIM, or order \"Random Enemy Weapon\".").Translate(),
        };
    }
}
