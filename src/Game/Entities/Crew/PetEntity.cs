namespace Orvane.Game.Entities.Crew;

/// <summary>An animal that follows a crew member.</summary>
public sealed class PetEntity : GameEntity
{
    public enum AnimationState { None = 0, Instant = 1, Follow = 2, Attack = 3, Die = 4, Revive = 5 }

    /// <summary>Where the pet has to be, and where it attacks.</summary>
    public Func<Vector2>? animationGetPositionDelegate, animationGetAttackPositionDelegate;

    public void SetItemDesignModel(ItemDesign item) => Pending.Note();
    public void UpdateSprite() => Pending.Note();
    public void SetWalkingSpeed(float speed) => Pending.Note();
    public void ToggleAnimationState(AnimationState state) => Pending.Note();
}
