namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>What the member looks like on its line, and what others see of its actions.</summary>
public sealed partial class CharacterAdventureEntity
{
    private const float ShieldSeconds = 0.5f, FlameSeconds = 0.5f, FlameShare = 0.8f, BeamHeight = 3;

    private readonly List<SceneObject> fireAnimations = [];

    /// <summary>Under the feet: a circle in the colour of the team, with a ring that shows how near the next action is.</summary>
    public SceneObject? groundCircle, groundCircleProgress;

    public Text? groundCircleText;

    /// <summary>The ability is ready; the member defends itself.</summary>
    public SceneObject? powerCharge, defendShield;

    /// <summary>The colours of its team.</summary>
    public void ResetColors()
    {
        SetCharacterPartBorderColor(adventureTeam == OtherTeam ? CharacterPartBorderColor.Red : CharacterPartBorderColor.Green);
        SetGroundCircleColor(adventureTeam == OtherTeam ? new(1, 0, 0) : new(0, 1, 0));
        ApplyGroupColor();
    }

    public void SetGroundCircleColor(Color color)
    {
        SpriteRendererOverride.SetColor(groundCircle, color.Faded(0.5f));
        SpriteRendererOverride.SetColor(groundCircleProgress, color);
    }

    public void ShowDefendShield()
    {
        if (!defendShield.Exists()) return;
        (defendShield.Active, defendShield.Box.Scale) = (true, default);
        defendShield.Grow(1, ShieldSeconds);
    }

    public void HideDefendShield()
    {
        if (!defendShield.Exists() || !defendShield.Active) return;
        SceneObject shield = defendShield;
        shield.Grow(0, ShieldSeconds).Then(() => shield.Active = false);
    }

    public void HealAnimation()
    {
        if (Object is { } figure) CrewSparks.Rise(figure, 3, 30, 1, new((float)Width / 2, 0));
    }

    /// <summary>Sets flames beside each other, from the right; a few pixels stay free.</summary>
    public void ApplyFireAnimation()
    {
        if (!container.Exists() || fireAnimations.Count > 0 || AnimationManager.Instance.GetAnimationByKey("Fire1") is not { FirstFrame: { } frame } fire) return;
        float width = Math.Max(container.Box.Size.X, (float)Grid.GRID_WIDTH), step = Math.Max(1, frame.Width);
        for (float covered = 0; covered < FlameShare * container.Box.Size.X && covered + step <= width; covered += step)
        {
            SceneObject flame = AnimationManager.Instance.CreateAnimationObject(fire, "AnimationObject", container.Box.WorldPosition, container, loop: true);
            flame.Name = $"{Object!.Name}Fire";
            (flame.Box.AnchorMin, flame.Box.AnchorMax, flame.Box.Pivot) = (default, default, new(0.5f, 0));
            flame.Box.Offset = new(width - (step / 2 + covered), 0);
            fireAnimations.Add(flame);
        }
    }

    /// <summary>The ice melts.</summary>
    public override void SetFreezeAnimation(bool state)
    {
        if (state || !freezeAnimation.Exists()) return;
        SceneObject ice = freezeAnimation;
        freezeAnimation = null;
        ice.Fade(0, FlameSeconds).Then(ice.Destroy);
    }

    public override void ResetToDefault()
    {
        base.ResetToDefault();
        if (groundCircle.Exists()) groundCircle.Active = false;
    }

    private void ShowCharge(bool isReady)
    {
        if (powerCharge.Exists()) powerCharge.Active = isReady;
    }

    private void PutOutFlames()
    {
        if (fireAnimations.Count == 0) return;
        foreach (SceneObject flame in fireAnimations)
            if (flame.Exists()) flame.Fade(0, FlameSeconds).Then(flame.Destroy);
        fireAnimations.Clear();
    }

    private void ShowBurn()
    {
        if (Object is { Parent: { } line } figure)
            AnimationManager.Instance.CreateAnimationObject(AnimationManager.Instance.GetAnimationByKey("Fire2"), "AnimationObject", figure.Box.WorldPosition, line, destroy: true).Name = $"{figure.Name}FireWalkBurn";
    }

    private void FeedbackHit(string damage)
    {
        if (Object is { Parent: { } line } figure) line.ShowRisingText(damage, Color.White, figure.Box.WorldPosition + new Vector2(0, (float)Height));
    }

    private void FlashAndShake()
    {
        foreach (CharacterPartObject part in parts) part.Object.Get<SpriteOutline>()?.Bleed();
        ShakeScene();
    }

    private static void ShakeScene()
    {
        if (AdventureSceneController.Instance is not { } scene) return;
        foreach (SceneObject? shaken in (ReadOnlySpan<SceneObject?>)[scene.backgroundShaker, scene.groundShaker])
            if (shaken.Exists()) shaken.Jolt();
    }

    private void MeleeAttackAtTargetInAdventure(GameEntity target)
    {
        if (Object is not { } figure) return;
        SoundManager.Instance.PlaySound("slap.ogg", figure.Box.WorldPosition, isGlobal: false);
        if (target.Object is { Parent: { } line } victim)
        {
            OvAnimation? blow = Character?.CharacterDesign?.Metadata?.MeleeHitAnimation ?? AnimationManager.Instance.GetAnimationByKey("MeleeAttackAnimation");
            Vector2 place = (target as CharacterEntity)?.parts is [var head, ..] ? head.Box.WorldPosition : victim.Box.WorldPosition;
            AnimationManager.Instance.CreateAnimationObject(blow, "AnimationObject", place, line, destroy: true).Name = $"{figure.Name}MeleeHit";
            Leap(figure, victim.Box.WorldPosition);
        }
        target.Shake();
    }

    /// <summary>To the target and back.</summary>
    private static void Leap(SceneObject figure, Vector2 target)
    {
        Vector2 home = figure.Box.WorldPosition;
        float beside = target.X > home.X ? -(float)Grid.GRID_WIDTH / 2 : (float)Grid.GRID_WIDTH / 2;
        figure.MoveInWorld(target + new Vector2(beside, 0), MeleeSeconds).With(Ease.Out)
            .Then(() => figure.MoveInWorld(home, MeleeSeconds).With(Ease.InOut));
    }

    /// <summary>A beam from the hand to the target.</summary>
    private void FireWeaponAtTargetInAdventure(GameEntity target, string animationKey)
    {
        if (Object is not { Parent: { } line } figure) return;
        SoundManager.Instance.PlaySound("crewLaser.ogg", figure.Box.WorldPosition, isGlobal: false);
        if (target.Object is { } victim && parts is [_, var body, _])
        {
            Vector2 from = (body.wieldItem.Exists() ? body.wieldItem.Box : body.Box).WorldPosition + new Vector2(0, BeamHeight);
            SceneObject beam = AnimationManager.Instance.CreateAnimationObject(AnimationManager.Instance.GetAnimationByKey(animationKey), "AnimationObject", from, line, destroy: true);
            beam.Name = $"{figure.Name}LaserFire";
            beam.SendToBack();
            float distance = victim.Box.WorldPosition.X - from.X;
            beam.Box.Pivot = new(0, 0.5f);
            beam.Box.WorldPosition = from;
            beam.Box.Scale = new(distance / Math.Max(1, beam.Box.Size.X), 1);
        }
        target.Shake();
    }
}
