using Orvane.Game.Entities;

namespace Orvane.Game.Ai;

public static partial class AiPopups
{
    extension(AlertController)
    {
        /// <summary>The orders of any book, or those for beginners by their id.</summary>
        public static void ShowAIItemPanel(ItemDesign itemDesign, GameEntity? newTargetEntity, int beginnerAIId,
            Action<bool>? closeAction) =>
            AlertController.Host<AIItemPanel>(aiItemPanel)
                .ShowAIItemPanel(itemDesign, newTargetEntity, beginnerAIId, ClosedBook(closeAction));
    }
}
