/*
 * Keeps the member's pet, a picture beside the figure in its parent layer, so it has to be hidden
 * and destroyed separately. KeepPet makes it once and afterwards only changes its kind.
 */
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>The animal of the member.</summary>
public partial class CrewFigure
{
    public SceneObject? pet, petContainer;

    public PetEntity? petEntity;

    public void RemovePetEntities()
    {
        petEntity?.ToggleAnimationState(PetEntity.AnimationState.None);
        pet?.Destroy();
        pet = null;
        petEntity = null;
    }

    /// <summary>The pet follows the member about, in the same layer.</summary>
    protected void KeepPet(ItemDesign kind)
    {
        // Without a parent there is no layer to put the pet in.
        if (Object.Parent is not { } layer) return;
        if (!pet.Exists())
        {
            Image animal = layer.AddPicture($"{Object.Name}Pet", kind.ImageSprite, "CharacterParts", 1);
            animal.KeepsSize = true;
            pet = animal.Object;
            petEntity = new();
            petEntity.ShowOn(pet);
        }
        petEntity!.SetItemDesignModel(kind);
        petEntity.UpdateSprite();
        pet.Active = true;
        // Given before the following starts, which needs to know where to go.
        petEntity.animationGetPositionDelegate = GivePetCharPos;
        petEntity.ToggleAnimationState(PetEntity.AnimationState.Follow);
    }

    /// <summary>
    /// Half a grid width is taken off the member's height, read anew at each call.
    /// </summary>
    private Vector2 GivePetCharPos() => Member.LocalPosition.ConvertToVector2() - new Vector2(0, (float)Grid.GRID_WIDTH / 2);
}
