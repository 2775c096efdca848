/*
 * Shows a prize either as a figure built in figurePlace, when its id leads to a character design,
 * or as a sprite in picture.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Store.Crates;

/// <summary>A prize: a thing as its picture, somebody in person.</summary>
public sealed class PrizePicture : Component
{
    public Image picture = null!;
    public SceneObject figurePlace = null!;

    public void Show(OvResourceGroup prize)
    {
        // A character id without a design leaves this null, so such a prize falls back to its
        // sprite.
        CharacterDesign? person = prize.resourceType == CurrencyType.Character
            ? CharacterManager.Instance.GetCharacterDesignByID(prize.resourceId) : null;
        picture.Object.Active = person == null;
        picture.SetPicture(person == null ? prize.GetSpriteForReward() : null);
        figurePlace.Active = person != null;
        if (person != null) CrewCards.CreateFigure(figurePlace, CrewCards.Beginner(person));
    }
}
