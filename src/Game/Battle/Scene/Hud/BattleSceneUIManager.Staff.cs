using System.Globalization;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What those who look after the game see besides, and where developers begin a recorded battle.</summary>
public sealed partial class BattleSceneUIManager
{
    public Text frameText = null!, battleIdText = null!;
    public SceneObject debugFields = null!;
    public TextField debugGoToFrameInputField = null!;

    private void ShowStaff()
    {
        debugFields.Active = BattleFrameController.debugMode;
        OvUser user = My.User;
        battleIdText.Object.Active = Edition.Current.HasChannel ? user.IsAdmin : user.HasSpecialDebugAccess;
        if (battleIdText.Object.Active)
            Follow(() => Frames.CurrentBattle?.BattleId,
                id => battleIdText.Value = $"Battle Id: {id?.ToString(CultureInfo.InvariantCulture) ?? "NULL"}");
        frameText.Object.Active = Configuration.Instance.TestMode || BattleSceneController.IsOnTestServer;
        if (frameText.Object.Active) Follow(() => Frames.currentFrame - 1, frame => frameText.Value = $"Frame: {frame}");
    }

    // Whatever is no number changes nothing.
    private void SetDebugGoToFrame() =>
        BattleFrameController.debugFrame = ParseNumber(debugGoToFrameInputField) ?? BattleFrameController.debugFrame;

    private static int? ParseNumber(TextField field) =>
        string.IsNullOrWhiteSpace(field.Value) ? 0
        : int.TryParse(field.Value, CultureInfo.InvariantCulture, out int number) ? number : null;
}
