namespace Orvane.Game.Entities.Crew;

/// <summary>Training, merging and being lent: what keeps the member busy, and the sign of it.</summary>
public partial class CharacterEntity
{
    public void StartTraining() => Pending.Note();

    /// <summary>Counts down to the end of the training, which has changed.</summary>
    public void ResetTrainTimer() => Pending.Note();

    public void StopTraining() => Pending.Note();
    public void StartMergeTimer() => Pending.Note();
    public virtual void SetMergeState(bool state) => Pending.Note();
    public void StartDonationTimer() => Pending.Note();

    /// <summary>Sends a lent member away: for good, or to another room.</summary>
    public virtual void RemoveDonatedCrew(bool destroy, RoomEntity? teleportTarget = null) => Pending.Note();

    public void DestroyNotification() => Pending.Note();

    /// <summary>Shows what the member is busy with, or how tired it is.</summary>
    public virtual void ShowBubbleAnimation() => Pending.Note();

    public void DestroyBubbleAnimation() => Pending.Note();
}
