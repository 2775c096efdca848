namespace Orvane.Game.Entities.Crew;

/// <summary>What a battle or an adventure does to the member. Counters are the frames that are left.</summary>
public partial class CharacterEntity
{
    private const string GlassAround = "self_invulnerability_Animation";
    private static readonly Vector2 overHead = new(0.5f, 1), middle = new(0.5f), legs = new(0.5f, 0.25f);

    /// <summary>The battle frame in which the special power was used; 0 for not yet.</summary>
    public int usePowerFrame;

    /// <summary>The cells still to walk, the next one first.</summary>
    public List<Grid> Path { get; set; } = [];

    public List<Grid> teleportPath = [];

    /// <summary>Rooms that cannot be reached.</summary>
    public List<RoomEntity> noPathRoom = [];

    public Grid? previousGrid, currentGrid, targetGrid, preferredTargetGrid;
    public bool isWaitingLift, isBoardingLift, isTurning, isTargetingAnotherShip, isManualUsePower;
    public CharacterControlMode controlMode;

    /// <summary>Frames until the tool or the weapon is put away.</summary>
    public int weaponResetFrameTimer;

    /// <summary>What shows the states; none while there is nobody to see it.</summary>
    public SceneObject? freezeAnimation, stunAnimation, resurrectionAnimation, invulnerableAnimation, phaseShiftAnimation, bloodlustAnimation;

    public override bool IsPaused => PauseCount >= 1 || StunCount > 0;
    public bool IsPhaseShifted => PhaseShiftCount > 0;
    public bool HasBloodlust => BloodlustCount > 0;

    /// <summary>The special power can be used.</summary>
    public bool IsPowerReady => IsAlive && usePowerFrame == 0 && Character is { Level: >= FirstPowerLevel, CharacterDesign.SpecialAbilityType: not SpecialAbilityType.None };

    public override int PauseCount { get; set => field = Renew(ref freezeAnimation, field, value, "iceEffectAnimation", false, legs); }
    public virtual int StunCount { get; set => field = Renew(ref stunAnimation, field, value, "stun_animation", true, overHead); }
    public virtual int PoisonCount { get; set => field = value < 0 ? field : value; }
    public virtual int BloodlustCount { get; set => field = Keep(ref bloodlustAnimation, field, value, "blood-lust-animation"); }
    public override int InvulnerableCount { get; set => field = Keep(ref invulnerableAnimation, field, value, GlassAround); }
    public virtual int PhaseShiftCount { get; set => field = Keep(ref phaseShiftAnimation, field, value, GlassAround); }

    public void ClearAllDebuffs() => StunCount = PauseCount = PoisonCount = 0;

    public void DestroyAllAnimations()
    {
        foreach (SceneObject? effect in (ReadOnlySpan<SceneObject?>)[stunAnimation, freezeAnimation, invulnerableAnimation, bloodlustAnimation, resurrectionAnimation, phaseShiftAnimation])
            effect?.Destroy();
        stunAnimation = freezeAnimation = invulnerableAnimation = bloodlustAnimation = resurrectionAnimation = phaseShiftAnimation = null;
    }

    /// <summary>Whoever is struck again sees it begin again. It goes when the battle says so.</summary>
    private int Renew(ref SceneObject? effect, int before, int now, string key, bool loops, Vector2 place)
    {
        if (now > before)
        {
            effect?.Destroy();
            effect = CreateEffect(key, loops, place);
        }
        return now < 0 ? before : now;
    }

    /// <summary>Lasts as long as the count.</summary>
    private int Keep(ref SceneObject? effect, int before, int now, string key)
    {
        if (now > before && now > 0 && !effect.Exists()) effect = CreateEffect(key, true, middle);
        if (now > 0) return now;
        effect?.Destroy();
        effect = null;
        return now;
    }

    private SceneObject? CreateEffect(string key, bool loops, Vector2 place)
    {
        if (Object is not { } picture) return null;
        SceneObject effect = Effect(key, picture.Box.WorldPosition, loops, endsWithPlay: false);
        (effect.Box.AnchorMin, effect.Box.AnchorMax, effect.Box.Offset) = (place, place, default);
        return effect;
    }
}
