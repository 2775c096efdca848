using System.Globalization;
using Orvane.Game.Entities.Crew.Signs;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Visuals.Crew;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>Training, merging and being lent: the signs of what keeps the member busy.</summary>
public partial class CrewFigure
{
    /// <summary>The countdown above the member, and what it feels like; each made when there is something to show.</summary>
    public CharacterNotification? notification;

    public EmojiBubbleBase? emojiBubble;

    private readonly Queue<(DateTime Date, Training Gain)> gains = [];
    private Absence shownAbsence;

    /// <summary>Crew in training stand side by side and run on the spot. That place is theirs: nobody stops in front of them.</summary>
    public void PlayTrainingAnimation()
    {
        if (Member.CurrentRoom is not { } room) return;
        Member.TakePlace(room.RankOf(Member));
        SetLegs(step: Record is { TrainingTimeRemaining: > 0 });
    }

    /// <summary>Dead members stay as they fell.</summary>
    public void SetMergeState(bool state)
    {
        if (!Member.IsAlive) return;
        foreach (CharacterPartObject part in parts) part.SetState(!state);
        if (mergeImage.Exists()) mergeImage.Active = state;
    }

    public void DestroyNotification()
    {
        if (notification.Exists()) notification.DestroyNotification();
        notification = null;
    }

    /// <summary>Shows what the member is busy with, or how tired it is.</summary>
    public virtual void ShowBubbleAnimation()
    {
        if (Record is not { } record) return;
        EmojiBubbleBase bubble = CreateBubbleObject();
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

    public virtual void MergeTimerExpired() => SetMergeState(false);

    /// <summary>Away for good, or into another room.</summary>
    public void RunTeleportAnimation(bool destroy, RoomEntity? target, Action? ended = null)
    {
        if (Object.Parent is not { } layer) return;
        AnimationManager animations = AnimationManager.Instance;
        animations.CreateAnimationObjectNew(animations.GetAnimationByKey("TeleportAnimationSent"), "AnimationObjectNew", Box.WorldPosition,
            layer, destroy: true, endAction: () =>
            {
                ended?.Invoke();
                if (destroy) Object.Destroy();
                else if (target is { shipEntity: { } ship })
                {
                    Object.Active = true;
                    Member.MoveToRoom(target, ship);
                    animations.CreateAnimationObjectNew(animations.GetAnimationByKey("TeleportAnimationArrived"), "AnimationObjectNew",
                        Box.WorldPosition, layer, destroy: true);
                    Member.InitializeAnimation();
                }
            });
        Object.Active = false;
    }

    /// <summary>In hours. Fatigue wears off by itself after a training.</summary>
    protected int RemainingFatigue => Math.Min(Record?.Tiredness(My.Now) ?? 0, 100);

    protected string FatigueKey => string.Create(CultureInfo.InvariantCulture, $"Character_fatigue_emoji_{(RemainingFatigue + 9) / 10:00}");

    protected EmojiBubbleBase CreateBubbleObject()
    {
        DestroyBubbleAnimation();
        return emojiBubble = CrewBuilder.AddBubble(Object, Member.IsUI);
    }

    /// <summary>Counts down to the end of what takes the member away, whoever sends them there or brings them back.</summary>
    protected void FollowAbsence() => Follow(() => Away, away =>
    {
        if (shownAbsence == Absence.Merge && away.Kind != Absence.Merge) MergeTimerExpired();
        if (shownAbsence == Absence.Training && away.Kind != Absence.Training) StopTraining();
        shownAbsence = away.Kind;
        switch (away.Kind)
        {
            case Absence.Merge: CountDown(away.End, null); break;
            case Absence.Training: StartTraining(away.End); break;
            case Absence.Loan: CountDown(away.End, DonationTimerExpired); break;
            default: DestroyNotification(); break;
        }
    });

    private (Absence Kind, DateTime End) Away => Record switch
    {
        { IsAvailable: false } record => (Absence.Merge, record.AvailableDate),
        { TrainingDesignId: not 0 } record when Member.CurrentRoom?.Room?.RoomType == RoomType.Training =>
            (Absence.Training, record.TrainingEndDate),
        { } record when !record.DeploymentExpired || record.IsBorrowedCrew => (Absence.Loan, record.DeploymentDate + CrewLeave.LoanTime),
        _ => default,
    };

    private void StartTraining(DateTime end)
    {
        CountDown(end, TrainingComplete);
        notification!.SetNotificationIcon(SpriteManager.GetSpriteByKey("BF_Tick"));
        (Member as CharacterMainEntity)?.StopWander();
        PlayTrainingAnimation();
        // Whoever has come in has moved those who train here already.
        foreach (CharacterEntity other in Member.CurrentRoom?.friendlyCharactersInRoom ?? [])
            if (other != Member && other.Character is { IsAvailable: true, TrainingDesignId: not 0 }) other.Figure?.PlayTrainingAnimation();
        StartTrainingStatGainChecker();
    }

    /// <summary>Ends the training, and leaves the machines to the next member.</summary>
    private void StopTraining()
    {
        gains.Clear();
        Member.InitializeAnimation();
        NotificationController.Instance().CancelNotification(NotificationType.Training, Member.Id);
    }

    /// <summary>Somebody else's member goes back to them; the player's own is in the inventory already.</summary>
    private void DonationTimerExpired()
    {
        if (Record is { IsBorrowedCrew: true }) Member.RemoveDonatedCrew(true);
    }

    protected void CountDown(DateTime end, Action? endAction)
    {
        // In a list the player chooses by the level, which is over the head.
        bool showsLevel = Member.IsUI && barContainer is { Active: true };
        if (!notification.Exists()) notification = CrewBuilder.AddNotification(Object, isBelow: showsLevel);
        notification.SetNotificationStates(iconState: false, textState: true);
        notification.StartTimer(end, endAction);
    }

    private void TrainingComplete()
    {
        notification?.SetNotificationStates(iconState: true, textState: false);
        SetLegsToIdle();
    }

    private void StartTrainingStatGainChecker()
    {
        gains.Clear();
        if (Record is not { TrainingData: { Count: > 0 } steps } record) return;
        DateTime now = My.Now;
        foreach (Training step in steps.OrderBy(step => step.Seconds))
        {
            DateTime date = record.TrainingStartDate.AddSeconds(step.Seconds);
            if (date > now) gains.Enqueue((date, step));
        }
    }

    private void ShowLessonGains()
    {
        if (!gains.TryPeek(out (DateTime Date, Training Gain) next) || My.Now < next.Date) return;
        gains.Dequeue();
        StatGainAnimator sign = CrewBuilder.AddStatGain(Object);
        sign.SetStatGained(next.Gain);
        sign.StartAnimating();
    }
}
