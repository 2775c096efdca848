namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>
/// The head, the body or the legs of a crew member on the screen, with what it wears there and holds. A pose that ends with "New" is for
/// the world, its twin for menus.
/// </summary>
public sealed partial class CharacterPartObject : Component
{
    private const float WalkSeconds = 0.3f, RunSeconds = 0.1f, WeaponAngle = 30;

    /// <summary>Null for a part that is drawn alone.</summary>
    public CharacterEntity? characterEntity;

    /// <summary>What is shown; worn equipment can replace it.</summary>
    public OvCharacterPart? OvCharacterPart;

    /// <summary>The part moves while its animation runs.</summary>
    public bool active;

    /// <summary>Seconds of each picture of the animation.</summary>
    public float animTime;

    public CharacterPartBorderColor borderColor;

    private float elapsed;
    private bool isStepping;

    public bool animating { get; private set; }

    private Image? Picture => Object.Get<Image>();
    private bool IsBody => OvCharacterPart?.CharacterPartType == CharacterPartType.Body;

    /// <summary>Worn weapons point forward and down, whichever way the crew member looks.</summary>
    private float HeldAngle => !IsBody || characterEntity == null ? 0 : characterEntity.flipped ? WeaponAngle : -WeaponAngle;

    // The poses: which parts move, and how fast.
    public void ShowStandard() => Pose(HeldAngle, animTime);
    public void ShowWalkNew() => Pose(HeldAngle, WalkSeconds, CharacterPartType.Head, CharacterPartType.Leg);
    public void ShowWalk() => Pose(0, WalkSeconds, CharacterPartType.Head, CharacterPartType.Leg);
    public void ShowRunNew() => Pose(HeldAngle, RunSeconds, CharacterPartType.Head, CharacterPartType.Leg);
    public void ShowActionNew() => Pose(HeldAngle, WalkSeconds, CharacterPartType.Head);

    /// <summary>The part at rest, with what it wears turned by degrees and its hand empty.</summary>
    public void ShowStandardSprite(float weaponRotation = 0)
    {
        if (wieldItem.Exists()) wieldItem.Active = false;
        TurnSubPart(weaponRotation);
        ShowPicture(OvCharacterPart?.StandardSprite);
    }

    public void ShowActionSprite() => ShowPicture(OvCharacterPart?.ActionSprite);

    /// <summary>Shows or hides the part with what it wears.</summary>
    public void SetState(bool state)
    {
        Picture?.Enabled = state;
        subPart?.Get<Image>()?.Enabled = state;
    }

    /// <summary>Changes between the two pictures until it is stopped; a new pose counts from the next change on.</summary>
    public void AnimatePartForever()
    {
        animating = true;
        isStepping = false;
        elapsed = 0;
    }

    public void StopAnimation() => animating = false;

    protected override void Update()
    {
        if (!animating) return;
        elapsed += Stage.Clock.Delta;
        if (elapsed < animTime) return;
        elapsed = 0;
        isStepping = !isStepping;
        if (!isStepping) ShowPicture(OvCharacterPart?.StandardSprite);
        else if (active) ShowPicture(OvCharacterPart?.ActionSprite);
    }

    private void Pose(float weaponRotation, float seconds, params ReadOnlySpan<CharacterPartType> moving)
    {
        ShowStandardSprite(weaponRotation);
        active = OvCharacterPart is { } part && moving.Contains(part.CharacterPartType);
        animTime = seconds;
    }

    private void ShowPicture(SpriteDesign? design) => Object.SetPicture(design);
}
