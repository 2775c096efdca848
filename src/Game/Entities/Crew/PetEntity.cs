namespace Orvane.Game.Entities.Crew;

/// <summary>An animal that follows a crew member. It stands in the same layer and knows only the place where it has to be.</summary>
public sealed class PetEntity : GameEntity
{
    public enum AnimationState { None = 0, Instant = 1, Follow = 2, Attack = 3, Die = 4, Revive = 5 }

    /// <summary>How far its place has to move before the pet follows, and how far behind it jumps.</summary>
    private const float movementThreshold = 1, instantAnimationThreshold = 10;

    private const float LeapSeconds = 0.2f, FallSeconds = 0.4f;

    /// <summary>For a pet that has only the picture of its item. Animated ones are drawn in their own size.</summary>
    private const float PictureSize = 0.6f;

    /// <summary>Where the pet has to be, and where it attacks.</summary>
    public Func<Vector2>? animationGetPositionDelegate, animationGetAttackPositionDelegate;

    private ItemDesign? petItemDesign;
    private AnimationState currentAnimationState;
    private Vector2 place, goal, besideOwner;
    private float _walkingSpeed = 20;
    private bool isWaitingForAnimation;

    public override Vector2Double Position { get => new(place); set => place = value.ConvertToVector2(); }

    public void SetItemDesignModel(ItemDesign item)
    {
        petItemDesign = item;
        if (Object is not { } picture) return;
        picture.Get<AnimationObjectNew>()?.StopAnimation();
        picture.Box.Scale = new(item.AnimationId == 0 ? PictureSize : 1);
        CreateAnimation();
    }

    public void UpdateSprite()
    {
        if (Object is not { } picture || petItemDesign?.ImageSprite is not { } sprite) return;
        // A moving one shows its own pictures.
        if (petItemDesign.AnimationId == 0) picture.SetImageSprite(sprite);
        besideOwner = picture.Box.Size * picture.Box.Scale / 2;
        besideOwner.X = Math.Abs(besideOwner.X);
    }

    /// <summary>The pet's speed, in units each second.</summary>
    public void SetWalkingSpeed(float speed) => _walkingSpeed = speed;

    /// <summary>While the pet leaps or falls, a new state waits for the end.</summary>
    public void ToggleAnimationState(AnimationState state)
    {
        currentAnimationState = state;
        if (isWaitingForAnimation || Object is not { } picture) return;
        picture.Stage.Tweens.StopAll(picture);
        switch (state)
        {
            case AnimationState.Attack: Attack(picture); break;
            case AnimationState.Die: TurnPicture(picture, 180); break;
            case AnimationState.Revive: TurnPicture(picture, 0); break;
            default: break;
        }
    }

    public override void Live(float seconds)
    {
        if (currentAnimationState == AnimationState.None || isWaitingForAnimation || animationGetPositionDelegate == null) return;
        Vector2 wanted = animationGetPositionDelegate() + besideOwner;
        float distance = Vector2.Distance(goal, wanted);
        if (distance >= movementThreshold)
        {
            goal = wanted;
            if (Object is { } picture)
                picture.Box.Scale = picture.Box.Scale with { X = Math.Abs(picture.Box.Scale.X) * (place.X < goal.X ? 1 : -1) };
        }
        if (distance > instantAnimationThreshold || currentAnimationState == AnimationState.Instant) place = goal;
        else place = new(place.X + Math.Clamp(goal.X - place.X, -_walkingSpeed * seconds, _walkingSpeed * seconds), goal.Y);
        PlacePicture();
    }

    private void CreateAnimation()
    {
        if (Object is { } picture && AnimationManager.Instance.GetAnimationByID(petItemDesign?.AnimationId ?? 0) is { } moving)
            AnimationManager.Instance.AddAnimationToObjectNew(picture, moving).PlayAnimation(loop: true);
    }

    /// <summary>The pet leaps at its target and always comes back to its owner.</summary>
    private void Attack(SceneObject picture)
    {
        isWaitingForAnimation = true;
        goal = animationGetAttackPositionDelegate?.Invoke() ?? place;
        picture.Move(goal + besideOwner, LeapSeconds)
            .Then(() => picture.Turn(90, LeapSeconds).Then(() => picture.Turn(0, LeapSeconds).Then(() =>
            {
                isWaitingForAnimation = false;
                place = picture.Box.Position;
                ToggleAnimationState(AnimationState.Follow);
            })));
    }

    /// <summary>A pet that lies on its back stays so until somebody asks for something else.</summary>
    private void TurnPicture(SceneObject picture, float degrees)
    {
        isWaitingForAnimation = true;
        AnimationState asked = currentAnimationState;
        if (asked == AnimationState.Die) picture.Get<AnimationObjectNew>()?.StopAnimation();
        else CreateAnimation();
        picture.Turn(degrees, FallSeconds).Then(() =>
        {
            isWaitingForAnimation = false;
            if (currentAnimationState != asked) ToggleAnimationState(currentAnimationState);
        });
    }
}
