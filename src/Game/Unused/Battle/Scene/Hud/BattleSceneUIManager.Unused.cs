/*
 * Sets the debug frame skips from a text field and fades out the battle layer.
 */
using System.Globalization;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Scene.Hud;

public sealed partial class BattleSceneUIManager
{
    public TextField? debugSkipFrameInputField;

    public void SetDebugSkipFrame()
    {
        if (debugSkipFrameInputField == null) return;
        // When ParseNumber gives null the current value stays, and negative numbers become 0, so
        // -5 is stored as 0.
        BattleFrameController.debugFrameSkips = Math.Max(0, ParseNumber(debugSkipFrameInputField) ?? BattleFrameController.debugFrameSkips);
        UpdateDebugSkipFrameUI();
    }

    public void UpdateDebugSkipFrameUI() =>
        debugSkipFrameInputField?.Value = BattleFrameController.debugFrameSkips.ToString(CultureInfo.InvariantCulture);

    public void FadeUILayers(float time)
    {
        // The layer stays active until the fade has ended, or it would vanish at once.
        if (battleUILayer.IsShown) battleUILayer.Fade(0, time).Then(() => battleUILayer.Active = false);
    }
}
