using Orvane.Game.Home.Scene;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>What the player can do with the ship that the inspect scene shows: scan it, fight it, look for another one or leave.</summary>
public sealed partial class InspectSceneUIManager : TempSingleton<InspectSceneUIManager>, UIManagerInterface
{
    public InspectUI inspectUI = null!;
    public ServerLoadIcon serverLoadIcon = null!;

    public void InitializeUI()
    {
        if (!Object.Get<MatchmakingController>()!.isScanning) inspectUI.Object.Active = true;
    }

    public ServerLoadIcon? GetServerLoadIcon() => serverLoadIcon;
    public void HandleEscapeButtonPress() => inspectUI.HandleEscapeButtonPress();

    public void BattleCanceled() => inspectUI.ResetMatchmakingUI(false);

    public void ExitInspect() => HomeScene.Return("Returning to ship...".Translate());
}
