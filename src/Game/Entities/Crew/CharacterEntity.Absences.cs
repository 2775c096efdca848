using System.Globalization;

namespace Orvane.Game.Entities.Crew;

/// <summary>Training, merging and being lent: what keeps the member busy, and the sign of it.</summary>
public partial class CharacterEntity
{
    private const int LoanDays = 1;

    /// <summary>The countdown above the member, and what it feels like; each made when there is something to show.</summary>
    public CharacterNotificationBase? notification;

    public EmojiBubbleBase? emojiBubble;

    private readonly Queue<(DateTime Date, Training Gain)> gains = [];
    private bool hearsOfFleet;

    public void StartTraining()
    {
        CharacterNotificationBase? badge = PrepareNotification();
        badge?.SetNotificationIcon(SpriteManager.GetSpriteByKey("donatedIcon"));
        StopWander();
        PlayTrainingAnimation();
        StartTrainingStatGainChecker();
        badge?.StartTimer(Character!.TrainingEndDate, TrainingComplete);
    }

    /// <summary>Counts down to the end of the training, which has changed.</summary>
    public void ResetTrainTimer() => PrepareNotification()?.StartTimer(Character!.TrainingEndDate, TrainingComplete);

    public void StopTraining()
    {
        DestroyNotification();
        gains.Clear();
        SetLegsToIdle();
        NotificationController.Instance().CancelNotification(NotificationType.Training, Id);
    }

    public void StartMergeTimer() => PrepareNotification()?.StartTimer(Character!.AvailableDate, MergeTimerExpired);

    public virtual void SetMergeState(bool state)
    {
        foreach (CharacterPartObject part in parts) part.SetStateNew(!state);
        if (mergeImage.Exists()) mergeImage.Active = state;
    }

    public void StartDonationTimer()
    {
        if (Object is { IsShown: true }) PrepareNotification()?.StartTimer(Character!.DeploymentDate.AddDays(LoanDays), DonationTimerExpired);
    }

    /// <summary>The fleet has gone, and with it the loan.</summary>
    public void ForceDonationExpire()
    {
        if (Character is not { IsBorrowedCrew: true } and not { IsOwnCrewDonatedToFleet: true }) return;
        if (notification.Exists()) notification.StopNotificationTimer();
        DonationTimerExpired();
    }

    /// <summary>Sends a lent member away: for good, or to another room.</summary>
    public virtual void RemoveDonatedCrew(bool destroy, RoomEntity? teleportTarget = null)
    {
        if (destroy) shipEntity?.characterEntities.Remove(this);
        if (CurrentRoom != null)
        {
            RunTeleportAnimation(destroy, teleportTarget);
            CurrentRoom.friendlyCharactersInRoom.Remove(this);
        }
        else if (destroy) Object?.Destroy();
        GameController.CurrentUIManager?.UpdateUI();
    }

    public void DestroyNotification()
    {
        if (notification.Exists()) notification.DestroyNotification();
        notification = null;
    }

    /// <summary>Shows what the member is busy with, or how tired it is.</summary>
    public virtual void ShowBubbleAnimation()
    {
        if (Character is not { } record || CreateBubbleObject() is not { } bubble) return;
        if (record is { IsAvailable: true, TrainingDesignId: not 0 })
        {
            bubble.SetAnimation(AnimationManager.Instance.GetAnimationByKey("GymStrengthAnimation"));
            return;
        }
        bubble.StopAnimation();
        bubble.SetEmojiIcon(SpriteManager.GetSpriteByKey(record.IsAvailable ? FatigueKey : "CharacterEmojiEGG"));
    }

    public void DestroyBubbleAnimation()
    {
        if (emojiBubble.Exists()) emojiBubble.DestroyBubble();
        emojiBubble = null;
    }

    /// <summary>In hours. It wears off by itself after a training.</summary>
    protected int RemainingFatigue => Character is not { } record ? 0
        : Math.Clamp(record.Fatigue - (int)(SharedManager.Instance.CurrentTime() - record.TrainingEndDate).TotalHours, 0, 100);

    protected string FatigueKey => string.Create(CultureInfo.InvariantCulture, $"Character_fatigue_emoji_{(RemainingFatigue + 9) / 10:00}");

    protected EmojiBubbleBase? CreateBubbleObject()
    {
        DestroyBubbleAnimation();
        return emojiBubble = Object is { } figure ? CrewFigure.AddBubble(figure, IsUI) : null;
    }

    /// <summary>Counts down to the end of what takes the member away. A loan ends early when the fleet goes.</summary>
    protected void BeginAbsence()
    {
        if (Character is not { } record) return;
        if (!record.IsAvailable) StartMergeTimer();
        else if (!record.DeploymentExpired || record.IsBorrowedCrew)
        {
            StartDonationTimer();
            if (!hearsOfFleet) AllianceManager.Instance.leaveAllianceDelegate += ForceDonationExpire;
            hearsOfFleet = true;
        }
    }

    private void ForgetFleet()
    {
        if (hearsOfFleet && AllianceManager.HasInstance) AllianceManager.Instance.leaveAllianceDelegate -= ForceDonationExpire;
        hearsOfFleet = false;
    }

    protected virtual void MergeTimerExpired() => SetMergeState(false);

    /// <summary>Somebody else's member goes back to them; the player's own waits in the inventory.</summary>
    private void DonationTimerExpired()
    {
        if (Character is { IsBorrowedCrew: true, IsOwnedByPlayer: false })
        {
            RemoveDonatedCrew(true);
            return;
        }
        if (Character != null) Character.RoomId = 0;
        DestroyNotification();
        SetCharacterPartBorderColor(CharacterPartBorderColor.Black);
        ApplyGroupColor();
    }

    private CharacterNotificationBase? PrepareNotification()
    {
        if (Character == null || Object is not { } figure) return null;
        if (!notification.Exists()) notification = CrewFigure.AddNotification(figure, IsUI);
        notification.Object.Active = true;
        notification.SetNotificationStates(false, true);
        return notification;
    }

    private void TrainingComplete()
    {
        notification?.SetNotificationStates(true, false);
        SetLegsToIdle();
    }

    /// <summary>Those who train stand side by side and run on the spot.</summary>
    private void PlayTrainingAnimation()
    {
        if (CurrentRoom is not { } room) return;
        int place = room.friendlyCharactersInRoom.IndexOf(this) is >= 0 and var index ? index : room.friendlyCharactersInRoom.Count;
        if (room.GetGridByPositionNum(place) is { } cell) Position = cell.LocalPosition;
        if (parts is [_, _, var leg]) leg.active = true;
    }

    private void StartTrainingStatGainChecker()
    {
        gains.Clear();
        if (Character is not { TrainingData: { Count: > 0 } steps } record) return;
        DateTime now = SharedManager.Instance.CurrentTime();
        foreach (Training step in steps.OrderBy(step => step.Seconds))
            if (record.TrainingStartDate.AddSeconds(step.Seconds) is var date && date > now) gains.Enqueue((date, step));
    }

    private void ShowTrainingGains()
    {
        if (!gains.TryPeek(out (DateTime Date, Training Gain) next) || SharedManager.Instance.CurrentTime() < next.Date) return;
        gains.Dequeue();
        if (Object is not { } figure) return;
        StatGainAnimator sign = CrewFigure.AddStatGain(figure);
        sign.SetStatGained(next.Gain);
        sign.StartAnimating();
    }

    /// <summary>Away for good, or into another room.</summary>
    private void RunTeleportAnimation(bool destroy, RoomEntity? target)
    {
        if (Object is not { } picture || picture.Parent is not { } layer) return;
        AnimationManager animations = AnimationManager.Instance;
        animations.CreateAnimationObjectNew(animations.GetAnimationByKey("TeleportAnimationSent"), "AnimationObjectNew", picture.Box.WorldPosition, layer, destroy: true, endAction: () =>
        {
            if (destroy) picture.Destroy();
            else if (target is { shipEntity: { } ship })
            {
                picture.Active = true;
                CharacterManager.Instance.MoveCrewToRoom(this, target, ship);
                animations.CreateAnimationObjectNew(animations.GetAnimationByKey("TeleportAnimationArrived"), "AnimationObjectNew", picture.Box.WorldPosition, layer, destroy: true);
                InitializeAnimation();
            }
        });
        picture.Active = false;
    }
}
