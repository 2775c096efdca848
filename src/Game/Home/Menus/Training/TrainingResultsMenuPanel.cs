using Orvane.Game.Home.Scene;

namespace Orvane.Game.Home.Menus.Training;

/// <summary>Ends or cancels a crew member's training and shows their improvements.</summary>
public sealed class TrainingResultsMenuPanel : MenuPanel<TrainingEnd>
{
    protected override TrainingEnd Sample => new(MainSceneController.Instance!.playerShipEntity!.characterEntities[0], null, TrainingEndKind.Finished);

    /// <summary>Shows improvements that came from elsewhere, such as an item. The handler hears when the player has seen them.</summary>
    public void OpenMenuWithResults(OvCharacter newOvCharacterData, bool xpOverride, CompletionHandler? endAction)
    {
        Pending.Note();
        endAction?.Invoke();
    }
}
