using Orvane.Game.Home.Scene;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>What the player can do with the ship that the inspect scene shows: scan it, fight it, look for another one or leave.</summary>
public sealed class InspectSceneUIManager : TempSingleton<InspectSceneUIManager>, UIManagerInterface
{
    private static readonly PerRun<bool> hasRunAway = new();

    public InspectUI inspectUI = null!;
    public ServerLoadIcon serverLoadIcon = null!;

    /// <summary>The player has cancelled the search: a battle that still comes is dropped.</summary>
    public static bool runAwayClicked { get => hasRunAway.Value; set => hasRunAway.Value = value; }

    public void UpdateUI() => inspectUI.ShowTarget();

    public void InitializeUI()
    {
        if (!MatchmakingController.isScanning) inspectUI.Object.Active = true;
    }

    public ServerLoadIcon? GetServerLoadIcon() => serverLoadIcon;
    public void HandleEscapeButtonPress() => inspectUI.HandleEscapeButtonPress();

    public void BattleCanceled()
    {
        runAwayClicked = true;
        inspectUI.ResetMatchmakingUI(false);
    }

    public void ExitInspect() => HomeScene.Return("Returning to ship...".Translate());

    protected override void Awake() => runAwayClicked = false;
}
