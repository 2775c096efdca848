using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>What a member who fights in turns looks like on its line, and what others see of its actions.</summary>
public sealed class CrewAdventureFigure : CrewMenuFigure
{
    private const float ShieldSeconds = 0.5f, FlameSeconds = 0.5f, FlameShare = 0.8f, IceOpacity = 0.5f, BeamHeight = 3,
        MeleeSeconds = 0.2f;
    private static readonly Color friend = ColorHelper.Lime, foe = ColorHelper.Red, frozen = new(0, 0, 1);

    private readonly List<SceneObject> fireAnimations = [];

    /// <summary>Under the feet: a circle in the color of the team, with a ring that shows how near the next action is.</summary>
    public SceneObject? groundCircle, groundCircleProgress;

    public Text? groundCircleText;

    /// <summary>The ability is ready; the member defends itself.</summary>
    public SceneObject? powerCharge, defendShield;

    /// <summary>Of somebody who is only looked at: whether the player knows how strong they are. Null for all who fight.</summary>
    public bool? IsKnown
    {
        get;
        set
        {
            field = value;
            DefaultBarUpdate();
        }
    }

    public override void DefaultBarUpdate()
    {
        base.DefaultBarUpdate();
        if (IsKnown is not { } isKnown) return;
        if (!isKnown) crewLevelText?.Value = "??";
        barText?.Value = isKnown ? $"{"LV".Translate()}:{Record?.Level}" : "";
    }

    /// <summary>The colors of its team.</summary>
    public void ResetColors()
    {
        bool isFoe = Member is CharacterAdventureEntity { adventureTeam: CharacterAdventureEntity.OtherTeam };
        SetCharacterPartBorderColor(isFoe ? CharacterPartBorderColor.Red : CharacterPartBorderColor.Green);
        barColor = isFoe ? foe : friend;
        SetBarColor(barColor);
        SetGroundCircleColor(barColor);
        ApplyGroupColor();
    }

    /// <summary>Under the frozen the circle is blue.</summary>
    public void CoolGroundCircle() => SetGroundCircleColor(frozen);

    public void SetGroundCircleColor(Color color)
    {
        SpriteRendererOverride.SetColor(groundCircle, color.Faded(0.5f));
        SpriteRendererOverride.SetColor(groundCircleProgress, color);
    }

    public void ShowDefendShield()
    {
        if (!defendShield.Exists()) return;
        // It may still be on its way out.
        Stage.Tweens.StopAll(defendShield);
        defendShield.Active = true;
        defendShield.Box.Scale = default;
        defendShield.Grow(1, ShieldSeconds);
    }

    public void HideDefendShield()
    {
        if (!defendShield.Exists() || !defendShield.Active) return;
        SceneObject shield = defendShield;
        shield.Grow(0, ShieldSeconds).Then(() => shield.Active = false);
    }

    /// <summary>Sets flames beside each other, from the right; a few pixels stay free.</summary>
    public void ApplyFireAnimation()
    {
        if (!container.Exists() || fireAnimations.Count > 0
            || AnimationManager.Instance.GetAnimationByKey("Fire1") is not { FirstFrame: { } frame } fire) return;
        float width = Math.Max(container.Box.Size.X, (float)Grid.GRID_WIDTH);
        float step = Math.Max(1, frame.Width);
        for (float covered = 0; covered < FlameShare * container.Box.Size.X && covered + step <= width; covered += step)
        {
            SceneObject flame = AnimationManager.Instance.CreateAnimationObject(fire, "AnimationObject",
                container.Box.WorldPosition, container, loop: true);
            flame.Name = $"{Object.Name}Fire";
            flame.Box.AnchorMin = default;
            flame.Box.AnchorMax = default;
            flame.Box.Pivot = new(0.5f, 0);
            flame.Box.Offset = new(width - (step / 2 + covered), 0);
            fireAnimations.Add(flame);
        }
    }

    /// <summary>Whoever stands in the ice can be seen through it.</summary>
    public void Freeze()
    {
        ShowFrozen();
        freezeAnimation?.Alpha = IceOpacity;
    }

    /// <summary>The ice melts.</summary>
    public void Thaw()
    {
        if (!freezeAnimation.Exists()) return;
        SceneObject ice = freezeAnimation;
        freezeAnimation = null;
        ice.Fade(0, FlameSeconds).Then(ice.Destroy);
    }

    public override void ResetToDefault()
    {
        base.ResetToDefault();
        if (groundCircle.Exists()) groundCircle.Active = false;
    }

    public override void Die()
    {
        ShowCharge(false);
        FlashAndShake();
        HideDefendShield();
        if (groundCircle.Exists()) groundCircle.Active = false;
        base.Die();
    }

    public void ShowCharge(bool isReady)
    {
        if (powerCharge.Exists()) powerCharge.Active = isReady;
    }

    public void PutOutFlames()
    {
        if (fireAnimations.Count == 0) return;
        foreach (SceneObject flame in fireAnimations)
            if (flame.Exists()) flame.Fade(0, FlameSeconds).Then(flame.Destroy);
        fireAnimations.Clear();
    }

    public void ShowBurn()
    {
        if (Object.Parent is { } line)
            AnimationManager.Instance.CreateAnimationObject(AnimationManager.Instance.GetAnimationByKey("Fire2"), "AnimationObject",
                Box.WorldPosition, line, destroy: true).Name = $"{Object.Name}FireWalkBurn";
    }

    public void FeedbackHit(string damage) =>
        Object.Parent?.ShowRisingText(damage, Color.White, Box.WorldPosition + new Vector2(0, (float)Member.Height));

    public static void ShakeScene() => GameController.CurrentUIManager?.Shake();

    public void MeleeAttackAtTargetInAdventure(GameEntity target)
    {
        SoundManager.Instance.PlaySoundAt("slap.ogg", Box.WorldPosition);
        if (target.Object is { Parent: { } line } victim)
        {
            OvAnimation? blow = Record?.CharacterDesign?.Metadata?.MeleeHitAnimation
                ?? AnimationManager.Instance.GetAnimationByKey("MeleeAttackAnimation");
            Vector2 place = (target as CharacterEntity)?.Figure?.parts is [var head, ..]
                ? head.Box.WorldPosition : victim.Box.WorldPosition;
            AnimationManager.Instance.CreateAnimationObject(blow, "AnimationObject", place, line,
                destroy: true).Name = $"{Object.Name}MeleeHit";
            Leap(victim.Box.WorldPosition);
        }
        target.Object?.Jolt();
    }

    /// <summary>A beam from the hand to the target.</summary>
    public void FireWeaponAtTargetInAdventure(GameEntity target, string animationKey)
    {
        if (Object.Parent is not { } line) return;
        SoundManager.Instance.PlaySoundAt("crewLaser.ogg", Box.WorldPosition);
        if (target.Object is { } victim && parts is [_, var body, _])
        {
            Vector2 from = (body.wieldItem.Exists() ? body.wieldItem.Box : body.Box).WorldPosition + new Vector2(0, BeamHeight);
            SceneObject beam = AnimationManager.Instance.CreateAnimationObject(AnimationManager.Instance.GetAnimationByKey(animationKey),
                "AnimationObject", from, line, destroy: true);
            beam.Name = $"{Object.Name}LaserFire";
            beam.SendToBack();
            // The line is drawn larger than the rest of the scene, and the beam with it.
            float distance = (victim.Box.WorldPosition.X - from.X) / line.Box.ToRoot.M11;
            beam.Box.Pivot = new(0, 0.5f);
            beam.Box.WorldPosition = from;
            beam.Box.Scale = new(distance / Math.Max(1, beam.Box.Size.X), 1);
        }
        target.Object?.Jolt();
    }

    protected override void Start() => Follow(() => ((CharacterAdventureEntity)Member).CurrentActionProgress, progress =>
    {
        if (groundCircleProgress.Exists()) groundCircleProgress.Get<GroundCircle>()!.Progress = progress;
    });

    private void FlashAndShake()
    {
        Bleed();
        ShakeScene();
    }

    /// <summary>Jumps to the target and back.</summary>
    private void Leap(Vector2 target)
    {
        Vector2 home = Box.WorldPosition;
        float beside = target.X > home.X ? -(float)Grid.GRID_WIDTH / 2 : (float)Grid.GRID_WIDTH / 2;
        Object.MoveInWorld(target + new Vector2(beside, 0), MeleeSeconds).With(Ease.Out)
            .Then(() => Object.MoveInWorld(home, MeleeSeconds).With(Ease.InOut));
    }
}
