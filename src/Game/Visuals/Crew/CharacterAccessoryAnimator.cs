namespace Orvane.Game.Visuals.Crew;

/// <summary>Lets an accessory hover beside its crew member.</summary>
public sealed class CharacterAccessoryAnimator : Component
{
    public void StartHover() => Pending.Note();

    /// <summary>1 on the left, -1 on the right.</summary>
    public void SetSide(float newSide) => Pending.Note();
}
