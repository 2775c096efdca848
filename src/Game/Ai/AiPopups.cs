using Orvane.Game.Entities;

namespace Orvane.Game.Ai;

/// <summary>The popup in which orders out of a book are given to a room or a crew member.</summary>
public static partial class AiPopups
{
    private static readonly Popup aiItemPanel = new("AIItemPanel")
    {
        IsAboutShip = true,
        Leave = static () => AlertController.HideAIItemPanel(),
    };

    extension(AlertController)
    {
        /// <summary>The orders of a book that the player owns, for a room or a crew member.</summary>
        public static void ShowAIItemPanel(OvItem item, GameEntity? newTargetEntity, Action<bool>? closeAction) =>
            AlertController.Host<AIItemPanel>(aiItemPanel).ShowAIItemPanel(item, newTargetEntity, ClosedBook(closeAction));

        public static void HideAIItemPanel() => AlertController.Find<AIItemPanel>(aiItemPanel)?.HidePanel(pasted: false);
    }

    private static Action<bool> ClosedBook(Action<bool>? closeAction) => pasted =>
    {
        closeAction?.Invoke(pasted);
        SoundManager.Click();
    };
}
