/*
 * Shows on the figure what a battle does to the member: stuns, ice, shields, bleeding and death.
 * Each lasting effect has a field of its own, which Renew or ToggleEffect fills through
 * CreateEffect and which is cleared when the effect ends. Die closes the figure to touches, brings
 * it to rest and then bursts its parts. While a battle skips frames, the parts still change state,
 * but the bursts and the sound are left out.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Visuals.Crew;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>What a battle does to the member, as it is seen.</summary>
public partial class CrewFigure
{
    private const string GlassAround = "self_invulnerability_Animation";
    /// <summary>
    /// Anchors as shares of the figure's rectangle, so legs is halfway across and at a quarter of
    /// its height.
    /// </summary>
    private static readonly Vector2 overHead = new(0.5f, 1), middle = new(0.5f), legs = new(0.5f, 0.25f);

    public SceneObject? freezeAnimation, stunAnimation, resurrectionAnimation, invulnerableAnimation, phaseShiftAnimation,
        bloodlustAnimation;

    /// <summary>False while a battle skips frames.</summary>
    protected bool IsSeen => Member is not CharacterBattleEntity { Battle.frameSkipping: true };

    // Whoever is struck again sees it begin again. It goes when the battle says so.
    public void ShowStunned() => Renew(ref stunAnimation, "stun_animation", loops: true, overHead);
    /// <summary>
    /// The ice doesn't loop, yet it isn't told to end with its play either, so it has to be taken
    /// away through its field.
    /// </summary>
    public void ShowFrozen() => Renew(ref freezeAnimation, "iceEffectAnimation", loops: false, legs);

    /// <summary>
    /// With false the key isn't read: the object is destroyed and the field cleared, and nothing
    /// happens if there was none.
    /// </summary>
    public void EndStun() => ToggleEffect(ref stunAnimation, false, "stun_animation");
    public void EndFreeze() => ToggleEffect(ref freezeAnimation, false, "iceEffectAnimation");

    // These last as long as their count.
    public void ShowBloodlust(bool state) => ToggleEffect(ref bloodlustAnimation, state, "blood-lust-animation");
    /// <summary>
    /// Invulnerability and phase shift look the same but keep separate fields, so ending one leaves
    /// the other on the figure.
    /// </summary>
    public void ShowInvulnerable(bool state) => ToggleEffect(ref invulnerableAnimation, state, GlassAround);
    public void ShowPhaseShift(bool state) => ToggleEffect(ref phaseShiftAnimation, state, GlassAround);

    /// <summary>The figure's rim is red for a moment.</summary>
    public void Bleed()
    {
        foreach (CharacterPartObject part in parts) part.Object.Get<SpriteOutline>()?.Bleed();
    }

    public void DestroyAllAnimations()
    {
        ReadOnlySpan<SceneObject?> effects = [stunAnimation, freezeAnimation, invulnerableAnimation, bloodlustAnimation,
            resurrectionAnimation, phaseShiftAnimation];
        foreach (SceneObject? effect in effects)
            effect?.Destroy();
        // The span holds copies of the references, so the fields themselves have to be cleared
        // here.
        stunAnimation = freezeAnimation = invulnerableAnimation = bloodlustAnimation = resurrectionAnimation = phaseShiftAnimation = null;
    }

    public virtual void Die()
    {
        SetControlState(false);
        DeactivateSuperPower();
        PlayDeathAnimation();
        if (barContainer.Exists()) barContainer.Active = false;
    }

    /// <summary>Body and head burst. A member who was still merging has only legs to lose.</summary>
    private void PlayDeathAnimation()
    {
        // Rest comes before the bursts, so that no running part animation goes on over them.
        ComeToRest();
        if (parts is not [var head, var body, var leg]) return;
        if (Record is { IsAvailable: true })
        {
            Burst(body, "BodyExplodeAnimation");
            Burst(head, "HeadExplodeAnimation");
        }
        else Burst(leg, "LegExplodeAnimation");
        // The legs of an available member stop stepping but stay, as SetState isn't called for
        // them.
        leg.active = false;
        if (IsSeen) SoundManager.Instance.PlaySoundAt("CharacterExplosion.ogg", Box.WorldPosition);
    }

    /// <summary>Nothing moves any more, and nothing is held.</summary>
    private void ComeToRest()
    {
        Member.HideWeapon();
        // On foot, what protects somebody lasts until its time is over.
        if (Member.IsUI) EndFreeze();
        else DestroyAllAnimations();
        StopAllPartAnimations();
        // This ends in HideDead, which switches off the head and body of a dead member even before
        // they burst.
        ApplyGroupColor();
    }

    private void Burst(CharacterPartObject part, string name)
    {
        part.active = false;
        part.SetState(false);
        // No field keeps the burst, so it is told to end with its play.
        if (IsSeen)
            Effect("CrewDeath", part.Box.WorldPosition + new Vector2(0, (float)Grid.GRID_WIDTH / 2), loops: false,
                endsWithPlay: true).Name = name;
    }

    private void Renew(ref SceneObject? effect, string key, bool loops, Vector2 place)
    {
        effect?.Destroy();
        effect = CreateEffect(key, loops, place);
    }

    private void ToggleEffect(ref SceneObject? effect, bool state, string key)
    {
        if (state)
        {
            // A repeated true leaves the running effect alone, where Renew would start it again.
            if (!effect.Exists()) effect = CreateEffect(key, loops: true, middle);
            return;
        }
        effect?.Destroy();
        effect = null;
    }

    private SceneObject CreateEffect(string key, bool loops, Vector2 place)
    {
        SceneObject effect = Effect(key, Box.WorldPosition, loops, endsWithPlay: false);
        // Both anchors on one point pin the effect there, and the zero offset then drops the world
        // position it was created at.
        effect.Box.AnchorMin = effect.Box.AnchorMax = place;
        effect.Box.Offset = default;
        return effect;
    }

    private SceneObject Effect(string key, Vector2 place, bool loops, bool endsWithPlay) =>
        AnimationManager.Instance.CreateAnimationObjectNew(AnimationManager.Instance.GetAnimationByKey(key), "AnimationObjectNew", place,
            Object, loops, endsWithPlay);
}
