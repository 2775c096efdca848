using Orvane.Game.Entities;

namespace Orvane.Game.Ai;

/// <summary>The popup in which orders out of a book are given to a room or a crew member.</summary>
public static class AiPopups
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

        /// <summary>The orders of any book, or those for beginners by their id.</summary>
        public static void ShowAIItemPanel(ItemDesign itemDesign, GameEntity? newTargetEntity, int beginnerAIId,
            Action<bool>? closeAction) =>
            AlertController.Host<AIItemPanel>(aiItemPanel)
                .ShowAIItemPanel(itemDesign, newTargetEntity, beginnerAIId, ClosedBook(closeAction));

        public static void HideAIItemPanel() => AlertController.Find<AIItemPanel>(aiItemPanel)?.HidePanel(pasted: false);
    }

    private static Action<bool> ClosedBook(Action<bool>? closeAction) => pasted =>
    {
        closeAction?.Invoke(pasted);
        SoundManager.Click();
    };
}
