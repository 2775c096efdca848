using System.Collections;
using Orvane.Game.Battle.Scene.Effects;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Battle.Scene;

/// <summary>From the scene's creation to the battle's first frame.</summary>
public sealed partial class BattleSceneController
{
    private const float GrowSeconds = 2, CalmSeconds = 3, FadeSeconds = 0.5f;

    private static readonly ContextCallback run = static action => ((Action)action!)();

    private static readonly string[] resultTemplates =
        [nameof(VictoryPanel), nameof(DefeatPanel), "VictoryRewardsGenericItemPanelTemplate", "TaskProgressNotification"];

    private BattleLookups? lookups;
    private ExecutionContext? inside;
    private SceneBattleView? view;

    /// <summary>Nobody looks at battles that are only checked.</summary>
    private static bool IsWatched => !Configuration.Instance.IsBattleVerificationUser;

    protected override void Start()
    {
        MenuPanelController.AllowMenuPanelOpening = true;
        // The frames in which the battle ends have no time to read what its result is shown on.
        Templates templates = Stage.Templates;
        _ = Task.Run(() => Array.ForEach(resultTemplates, templates.Read));
        Run(CheckSceneActive());
    }

    /// <summary>Opens the curtain before the battle: only by half while one that was interrupted is being finished.</summary>
    public void OpenCurtain()
    {
        if (BattleManager.unfinalizedBattle == null) AlertController.ToggleTransitionScreen(false);
        else AlertController.ToggleTransitionScreenHalfFade(true, "",
            Configuration.Instance.IsBattleVerificationUser ? "" : "Processing Last Incomplete Battle. Please wait...".Translate());
    }

    /// <summary>The scene before is still there for a moment.</summary>
    private IEnumerator CheckSceneActive()
    {
        while (GameController.CurrentScene != GameSceneName.BattleScene) yield return null;
        if (BattleManager.Plan.replayId == 0 && Configuration.Instance.BattleVerificationMode) GetSyncTestBattle();
        else StartBattleScene();
    }

    private void StartBattleScene()
    {
        if (Battle is not { } battle)
        {
            GiveUp("An error has occurred. Please try again later.".Translate());
            return;
        }
        AlertController.StartAssetDownload(BattleFiles.Of(battle), endAction: success =>
        {
            if (!this.Exists() || GameController.CurrentScene != GameSceneName.BattleScene) return;
            if (success) InitializeBattle(battle);
            // Without some pictures it can be fought all the same.
            else AlertController.ShowAlert("Error".Translate(), "Failed to download some assets from server.".Translate(), isError: true,
                () => InitializeBattle(battle));
        });
    }

    /// <summary>Both ships are built from the record and bound to each other; their pictures are hung on them afterwards.</summary>
    private void InitializeBattle(OvBattle battle)
    {
        lookups = new(Lookups.Current, battle);
        inside = WithLookups(lookups);
        try
        {
            InBattle(() =>
                Frames = BattleSetup.Prepare(battle,
                    BattleRules.Of(battle) with
                    {
                        // A battle that is only checked or caught up would be noise.
                        MaySkipPictures = Configuration.Instance.BattleOptimizerEnabled || Configuration.Instance.BattleVerificationMode,
                        IsHurried = BattleFrameController.debugMode,
                    },
                    lookups.BeginReport));
        }
        catch (Exception error)
        {
            OvsDebug.LogError($"{error}");
            GiveUp("An error has occurred. Please try again later.".Translate());
            return;
        }
        BattleController.Instance = new() { CurrentBattleFrameController = Frames! };
        BattleManager.Instance.currentBattleReport = lookups.CurrentBattleReport;
        Frames!.Host = new SceneHost(this);
        if (IsWatched) ShowBattle();
        if (Configuration.Instance.BattleVerificationMode)
            Frames.UpdateFrameSizeModifier(Configuration.Instance.IsBattleVerificationUser ? CheckingSpeed : CatchingUpSpeed);
        Later(IsWatched ? CalmSeconds : 0, StartBattle);
    }

    private void ShowBattle()
    {
        EndingCode.Prepare(Battle!);
        ShowShips();
        ShowStation();
        view = new(frontLayerNew);
        Frames!.View = view;
        OpenDisplay();
        SetupCameraDefaults();
        SetCurrentScale(zoomDefault);
        viewPortNew.Fade(1, FadeSeconds);
        bool isDefendingChallenge = Battle!.ChallengeDesign != null && Battle.IsOwnDefence;
        LookAt(isDefendingChallenge ? attackingShipEntity! : defendingShipEntity!, 0);
        // Until then both captains' names can be read.
        Later(FadeSeconds, uiManager!.AnimateStartImages);
    }

    /// <summary>The defender's fleet can help from its station. Whoever attacks only sees its shots.</summary>
    private void ShowStation()
    {
        if (!Battle!.IsOwnDefence) return;
        if (Frames!.supportStationShipEntity is not { stationShipDesign: { ExteriorSprite: { } exterior } design } station) return;
        SceneObject picture = Stage.Create(
            $"{defendingShipEntity!.OvShip!.ShipName}{defendingShipEntity.OvShip.ShipId}-{design.ShipDesignName}", stationLayerNew);
        picture.Add<Image>().SetImageSprite(exterior);
        picture.Box.Position = SceneBattleView.PlaceOf(station);
        picture.Box.Scale = default;
        picture.Grow(1, GrowSeconds);
        picture.Alpha = 0;
        picture.Fade(1, FadeSeconds);
    }

    private void StartBattle()
    {
        InBattle(Frames!.StartBattle);
        allowInput = BattleManager.unfinalizedBattle == null;
        // Nobody talks to a captain who isn't there.
        if (allowInput && Battle is { isReplay: false, IsLive: true, ChallengeDesign.IsRealTime: true }) uiManager?.SetChatUIState(true);
    }

    /// <summary>The server keeps a battle open that nobody has ended: the player takes it up again with the next login.</summary>
    private void GiveUp(string message)
    {
        AlertController.ToggleVSTransitionScreen(false);
        AlertController.ShowError(message, () =>
        {
            BattleManager.Instance.ClearBattleData();
            ReturnToMainSceneAfterBattle();
        });
    }

    /// <summary>Records of a battle go by its own day, whatever asks for them outside.</summary>
    private void InBattle(Action action) => ExecutionContext.Run(inside!, run, action);

    /// <summary>Made once for a battle, since to change what is current takes memory each time.</summary>
    private static ExecutionContext WithLookups(Lookups lookups)
    {
        Lookups outside = Lookups.Current;
        Lookups.Current = lookups;
        ExecutionContext inside = ExecutionContext.Capture()!;
        Lookups.Current = outside;
        return inside;
    }
}
