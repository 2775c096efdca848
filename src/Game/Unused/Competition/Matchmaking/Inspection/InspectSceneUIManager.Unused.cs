/*
 * Refreshes the inspection screen by having inspectUI show its target.
 */
namespace Orvane.Game.Competition.Matchmaking.Inspection;

public sealed partial class InspectSceneUIManager
{
    public void UpdateUI() => inspectUI.ShowTarget();
}
