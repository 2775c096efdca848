using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>From the wish to fight, or to watch a battle, to the opponent.</summary>
public sealed partial class MatchmakingController
{
    /// <summary>The pause between two searches.</summary>
    private static readonly TimeSpan shortestPause = TimeSpan.FromSeconds(1);

    private const float SecondsBetweenShips = 1;

    private DateTime lastMatchReturnedDate;

    /// <summary>Takes what is there already, such as a challenge's next opponent, or begins to search.</summary>
    public void SetupMatchmaking()
    {
        OvBattle? battle = Battles.currentBattle;
        ChallengeType? challenge = battle?.ChallengeDesign?.ChallengeType;
        if (battle is { isReplay: false } && challenge is not (null or ChallengeType.ShipChallenge))
        {
            SharedManager.Instance.GoToSceneAsync(nameof(GameSceneName.BattleScene));
            return;
        }
        if (challenge == ChallengeType.ShipChallenge)
        {
            Host.ShowSearch(false);
            MatchFound(default);
        }
        else if (BattleManager.Plan.replayId != 0) InitializeReplay();
        else if (challenge == null)
        {
            Host.ShowSearch(false);
            if (My.ShipIfAny?.UserId == My.User.Id) StartEnemySearch();
            else DownloadOwnShip();
        }
        else AlertController.ShowAlert("Error".Translate(), "An error has occurred.".Translate(), isError: true,
            () => GameController.ReloadGame());
    }

    public void StartEnemySearch()
    {
        searchingForEnemyPlayer = true;
        TimeSpan left = lastMatchReturnedDate + shortestPause - My.DeviceTime;
        if (Battles.currentBattle is { MissionDesignId: not 0 }) MatchFound(default);
        // A clock that was put back would make it hours.
        else if (left <= TimeSpan.Zero || left > shortestPause) CreateBattle();
        else pause = Run(DelayCreateBattle((float)left.TotalSeconds));
    }

    /// <summary>Turns down whoever is offered, and looks for somebody else as soon as their ship has gone.</summary>
    public void SearchAgain(Action begun)
    {
        if (Battles.currentBattle is { } battle) Battles.RejectBattle(battle.BattleId);
        Battles.currentBattle = null;
        Host.ShipViewer.SendAway();
        pause?.Stop();
        pause = Object.After(SecondsBetweenShips, () =>
        {
            isScanning = false;
            RemoveAllShipEntities();
            begun();
            StartEnemySearch();
        });
    }

    private void DownloadOwnShip()
    {
        int road = endedRoads;
        ShipManager.Instance.DownloadShip(this.WhileHere<OvShip>(ended =>
        {
            if (road != endedRoads) return;
            if (ended is { Succeeded: true, Value: OvMainShip own })
            {
                HomeScene.Board(own);
                StartEnemySearch();
            }
            else Fail(ended.Message, ended.Error?.ErrorCode ?? ErrorCode.NoError);
        }), My.User.Id);
    }

    private IEnumerator DelayCreateBattle(float delay)
    {
        yield return Yielders.Get(delay);
        CreateBattle();
    }

    private void InitializeReplay()
    {
        searchingForEnemyPlayer = true;
        Host.ShowSearch(true);
        Battles.GetBattle(BattleManager.Plan.replayId, OnRoad<Outcome>(MatchFound));
    }

    /// <summary>Somebody who was named comes first, then a revenge, then what kind of battle it is to be.</summary>
    private void CreateBattle()
    {
        int points = (int)My.Ship.ConvertedHp;
        Action<Outcome> found = OnRoad<Outcome>(MatchFound);
        if (BattleManager.Plan.forceTargetUserId != 0) Battles.RevengeBattleByUserId(BattleManager.Plan.forceTargetUserId, points, found);
        else if (BattleManager.Plan.RevengeOvBattle is { } lost) Battles.RevengeBattle(lost.BattleId, points, found);
        else switch (BattleManager.Plan.battleType)
        {
            case BattleType.PVP: Battles.CreateBattle(found, points, BattleManager.Plan.isTournamentMatching); break;
            case BattleType.Friendly: Battles.CreateFriendlyBattle(found, BattleManager.Plan.friendUserId, points); break;
            case BattleType.Raid: Battles.CreateRaidBattle(found, BattleManager.Plan.RaidedOvAlliance?.AllianceId ?? 0, points); break;
            case BattleType.PVE: Battles.CreateBattleFromMarker(found, BattleManager.Plan.battleMarkerId, points); break;
        }
    }

    private void MatchFound(Outcome ended)
    {
        searchingForEnemyPlayer = false;
        if (ended.Error is { } error) Fail(error.Message, error.ErrorCode);
        else if (Battles.currentBattle is not { } battle)
            Fail($"{"Failed to find a match.".Translate()} {"Please try again later.".Translate()}", ErrorCode.NoError, "Error");
        else
        {
            lastMatchReturnedDate = My.DeviceTime;
            (OvUser? Captain, OvBattleShip? Ship) opponent = BattleLoading.OpponentOf(battle);
            TargetOvUser = opponent.Captain;
            TargetOvShip = opponent.Ship;
            if (TargetOvShip == null)
            {
                Fail("An error has occurred.".Translate(), ErrorCode.NoError);
                return;
            }
            // Fleet mates are seen with what they wear.
            TargetOvShip.InitializeShip();
            BattleLoading.Load(battle, OnRoad<bool>(AssetsLoaded));
        }
    }

    private void Fail(string message, ErrorCode code, string title = "Oops") =>
        AlertController.ShowAlert(title.Translate(), message, isError: true, () => LeaveAfter(code));

    private void LeaveAfter(ErrorCode code)
    {
        if (code == ErrorCode.CriticalError)
        {
            GameController.ReloadGame();
            return;
        }
        if (code == ErrorCode.RequireClientUpdate) WebPages.Open(Configuration.Instance.AppStoreLink);
        ExitInspect();
    }

    /// <summary>Its message can outlast the search, whose place is gone once the game has begun anew.</summary>
    private void ExitInspect()
    {
        if (this.Exists()) Host.ExitInspect();
    }
}
