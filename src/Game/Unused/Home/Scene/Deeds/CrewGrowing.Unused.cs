/*
 * Cancels the training of the selected crew member after the player has agreed. The member is read
 * from the selection and checked, and EndTraining runs only from the panel's confirm action.
 */
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew.Training;

namespace Orvane.Game.Home.Scene.Deeds;

public sealed partial class CrewGrowing
{
    public void SelectionMenuCrewCancel()
    {
        // Must come before Deselect, which clears the selection. Deselecting happens even when the
        // checks below end the method.
        CharacterMainEntity? chosen = EntityPicture.Of<CharacterMainEntity>(Display.selectedObject);
        Display.Deselect();
        // Borrowed crew, crew without a training and crew outside a training room in normal state
        // are passed over silently.
        if (chosen is not { Character: { TrainingDesignId: not 0, IsBorrowedCrew: false } } member
            || member.CurrentRoom?.Room is not { RoomType: RoomType.Training, RoomStatus: RoomStatus.Normal }) return;
        AlertController.ShowOptionPanel("Cancel Training".Translate(),
            ("Are you sure you want to cancel the training of this crew? All stats and fatigue gained thus far "
                + "will still be retained but only half of the training costs will be refunded.").Translate(),
            () => EndTraining(member, TrainingEndKind.Canceled), countdownTime: Countdown);
    }
}
