using Orvane.Game.Entities;

namespace Orvane.Game.Ai;

/// <summary>Shows the orders that a book holds, and writes them over those of a room or a crew member.</summary>
public sealed class AIItemPanel : Component
{
    public bool IsOpen() => Object.Active;

    /// <summary>Shows the player's book for a room or a crew member. The action hears whether they have taken the orders over.</summary>
    public void ShowAIItemPanel(OvItem item, GameEntity? newTargetEntity, int newTargetId, AIEntityType entityType,
        Action<bool>? newCloseAction)
    {
        Pending.Note();
        newCloseAction?.Invoke(false);
    }

    /// <summary>The same for a book that the player doesn't own, or for the regional edition's orders for beginners.</summary>
    public void ShowAIItemPanel(ItemDesign itemDesign, GameEntity? newTargetEntity, int newTargetId, int beginnerAIId,
        AIEntityType entityType, Action<bool>? newCloseAction)
    {
        Pending.Note();
        newCloseAction?.Invoke(false);
    }

    public void HidePanel(bool pasted = true) => Pending.Note();
}
