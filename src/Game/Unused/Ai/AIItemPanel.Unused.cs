using Orvane.Game.Entities;

namespace Orvane.Game.Ai;

public sealed partial class AIItemPanel
{
    /// <summary>Shows a book that the player doesn't own, or the regional edition's orders for beginners.</summary>
    public void ShowAIItemPanel(ItemDesign itemDesign, GameEntity? newTargetEntity, int beginnerAIId, Action<bool>? newCloseAction) =>
        Show(itemDesign, null, newTargetEntity, beginnerAIId, newCloseAction);

    public bool IsOpen() => Object.Active;
}
