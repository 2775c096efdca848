using Orvane.Game.Entities.Crew.Signs;
using Orvane.Game.Visuals.Crew;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>What a crew member looks like. It looks at the member, whom it never tells anything that a battle reads.</summary>
public partial class CrewFigure : EntityPicture
{
    private const float HeldAngle = 30, PoseSeconds = 0.5f;

    /// <summary>The head, the body and the legs. The legs carry the others.</summary>
    public CharacterPartObject[] parts = [];

    /// <summary>The figure's rectangle, which takes the touches.</summary>
    public SceneObject? container;

    /// <summary>What stands for the member beside the figure, and is touched like it.</summary>
    public virtual SceneObject? TouchableSign => null;

    public SceneObject? accessory, passiveAura, allianceIcon, superPowerIcon, selectionArrow, mergeImage;

    public CharacterEntity Member => (CharacterEntity)Entity!;

    protected OvCharacter? Record => Member.Character;
    protected string HitPoints => (Member.Hp / 100).Written(Member.Hp < 10 ? "0.00#" : "0.0");

    private bool isFollowing;

    private List<OvCharacterPart> Parts => Record?.CharacterParts ?? [];

    /// <summary>Draws the figure anew from its record and lets it begin what it does at rest.</summary>
    public void InitializeAnimation()
    {
        StopAllPartAnimations();
        ResetToDefault();
        if (parts is [var head, _, var leg])
        {
            head.active = true;
            leg.active = false;
        }
        CompleteInitializeAnimation();
    }

    public void UpdateCharacterStatusAnim()
    {
        if (Member.weaponShown && Member.Status is CharacterStatus.Stand or CharacterStatus.Action) return;
        foreach (CharacterPartObject part in parts)
        {
            part.StopAnimation();
            switch (Member.Status)
            {
                case CharacterStatus.Move when Member.IsUI: part.ShowWalk(); break;
                case CharacterStatus.Move: part.ShowWalkNew(); break;
                case CharacterStatus.Action or CharacterStatus.Attack: part.ShowActionNew(); break;
                default: part.ShowStandard(); break;
            }
            part.AnimatePartForever();
        }
    }

    public virtual void ResetToDefault()
    {
        barColor = Record?.CharacterDesign?.Rarity.RarityColor() ?? Color.White;
        SetBarColor(barColor);
        foreach (CharacterPartObject part in parts)
        {
            part.Object.SetImageSprite(part.OvCharacterPart?.StandardSprite);
            part.active = false;
        }
        UpdateUI();
        ResizeSceneObject();
    }

    public void ResetCharacterDisplay()
    {
        SetPartsColor(Color.White, includeSubPart: true);
        ApplyGroupColor();
        if (Record is not { IsBorrowedCrew: true }) SetBorderState(false);
    }

    /// <summary>Fits the figure to its parts.</summary>
    public void ResizeSceneObject()
    {
        if (!container.Exists() || parts.Length == 0) return;
        Vector2 size = default;
        foreach (CharacterPartObject part in parts) size = new(Math.Max(size.X, part.Box.Size.X), size.Y + part.Box.Size.Y);
        container.Box.Size = size;
    }

    public void StopAllPartAnimations()
    {
        foreach (CharacterPartObject part in parts) part.StopAnimation();
    }

    /// <summary>-1 for the left and 1 for the right.</summary>
    public void SwitchFacing(float scale)
    {
        if (parts is not [_, var body, var leg]) return;
        float side = scale < 0 ? -1 : 1;
        leg.Box.Scale = new(Math.Abs(leg.Box.Scale.X) * scale, leg.Box.Scale.Y);
        accessory?.Get<CharacterAccessoryAnimator>()?.SetSide(side);
        // In menus, what somebody holds keeps its place.
        if (!Member.IsUI && !Member.weaponShown) body.ShowStandardSprite(-side * HeldAngle);
    }

    /// <summary>Sets whether the member can be touched.</summary>
    public void SetControlState(bool state)
    {
        container?.AcceptsPointer = state;
        TouchableSign?.AcceptsPointer = state;
        Object.Interactable = state;
    }

    /// <summary>Hides the sign of the special power for good.</summary>
    public void DestroySuperPowerIcon()
    {
        superPowerIcon?.Destroy();
        superPowerIcon = null;
    }

    public void DeactivateSuperPower()
    {
        if (superPowerIcon.Exists()) superPowerIcon.Active = false;
    }

    public void SetLegsToIdle() => SetLegs(false);
    public void SetLegsToWalk() => SetLegs(true);

    public void HealAnimation() => CrewSparks.Rise(Object, 3, 30, 1, new((float)Member.Width / 2, 0));

    /// <summary>The figure fades away after this many seconds.</summary>
    public void StartDestroyTimer(float time) => Object.Fade(0, 0.5f).After(time).Then(Object.Destroy);

    /// <summary>Takes over the parts of a record. From the first one on the figure sees by itself what changes.</summary>
    public void CharacterUpdate()
    {
        for (int i = 0; i < parts.Length && i < Parts.Count; i++)
        {
            parts[i].OvCharacterPart = Parts[i];
            parts[i].animTime = PoseSeconds;
            parts[i].characterEntity = Member;
        }
        ResetToDefault();
        if (superPowerIcon.Exists() && Record?.CharacterDesign is { } design)
            superPowerIcon.SetImageSprite(SpriteManager.GetSpriteByKey(AbilityIcons.SignOf(design.SpecialAbilityType)));
        if (isFollowing) return;
        isFollowing = true;
        Follow(() => Signs, _ => UpdateUI());
        Follow(() => Record?.Outfit, _ => ShowGears());
    }

    private void CompleteInitializeAnimation()
    {
        if (parts is [var head, _, var leg])
        {
            head.AnimatePartForever();
            leg.AnimatePartForever();
        }
        // In menus it goes on as it was.
        if (!Member.IsUI && accessory is { IsShown: true }) accessory.Get<CharacterAccessoryAnimator>()?.StartHover();
    }

    protected override void Appear()
    {
        base.Appear();
        EnableObjects(true);
    }

    protected override void Hide()
    {
        base.Hide();
        EnableObjects(false);
    }

    /// <summary>The bars may stand in layers that crews share, where nothing else takes them away.</summary>
    protected override void Vanish()
    {
        base.Vanish();
        if (hasMovedToWorld)
            foreach (SceneObject? part in WorldBars) part?.Destroy();
        RemovePetEntities();
    }

    protected override void Update()
    {
        base.Update();
        ShowLessonGains();
    }

    private void SetLegs(bool step)
    {
        if (parts is [_, _, var leg]) leg.active = step;
    }
}
