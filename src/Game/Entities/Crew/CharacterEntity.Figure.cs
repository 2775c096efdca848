/*
 * Turns a crew member's record into sprites, animation, facing and a touch area. CharacterUpdate
 * hands the record's parts to the part objects and calls ResetToDefault, which shows the still
 * sprites, clears the active flags and resizes the container. InitializeAnimation stops what is
 * running, resets, and then lets CompleteInitializeAnimation start the loops and the wandering.
 * Several methods match the parts array by position as head, body, leg, and leave the parts alone
 * when it doesn't hold exactly three.
 */
namespace Orvane.Game.Entities.Crew;

/// <summary>What the member looks like. All of it may be absent.</summary>
public partial class CharacterEntity
{
    private const int FirstPowerLevel = 10;
    private const float HeldAngle = 30, PoseSeconds = 0.5f;

    /// <summary>The head, the body and the legs. The legs carry the others.</summary>
    public CharacterPartObject[] parts = [];

    /// <summary>The figure's rectangle, which takes the touches.</summary>
    public SceneObject? container;

    public SceneObject? accessory, pet, petContainer, passiveAura, allianceIcon, superPowerIcon, selectionArrow, mergeImage;

    /// <summary>The figure looks to the left.</summary>
    public bool flipped;

    /// <summary>Draws the figure anew from its record and lets it begin what it does at rest.</summary>
    public void InitializeAnimation()
    {
        StopAllPartAnimations();
        StopWander();
        ResetToDefault();
        // Has to follow ResetToDefault, which clears the active flag of all parts; before it, the
        // head would be switched off again.
        if (parts is [var head, _, var leg]) (head.active, leg.active) = (true, false);
        CompleteInitializeAnimation();
    }

    public virtual void UpdateCharacterStatusAnim()
    {
        // With the weapon shown, standing and acting leave the parts as they are; Move and Attack
        // still restart them.
        if (weaponShown && Status is CharacterStatus.Stand or CharacterStatus.Action) return;
        foreach (CharacterPartObject part in parts)
        {
            part.StopAnimation();
            switch (Status)
            {
                case CharacterStatus.Move: part.ShowWalkNew(); break;
                case CharacterStatus.Action or CharacterStatus.Attack: part.ShowActionNew(); break;
                default: part.ShowStandardNew(); break;
            }
            part.AnimatePartForeverNew();
        }
    }

    public virtual void ResetToDefault()
    {
        barColor = Character?.CharacterDesign?.Rarity.RarityColor() ?? Color.White;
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
        SetPartsColor(Color.White);
        ApplyGroupColor();
        // A borrowed member keeps its border, while a missing record counts as not borrowed and
        // loses it.
        if (Character is not { IsBorrowedCrew: true }) SetBorderState(false);
    }

    public override void ResizeSceneObject()
    {
        if (!container.Exists() || parts.Length == 0) return;
        Vector2 size = default;
        // The parts are stacked, so the widest one gives the width and the heights add up: 10x8,
        // 12x9 and 8x5 make 12x22.
        foreach (CharacterPartObject part in parts) size = new(Math.Max(size.X, part.Box.Size.X), size.Y + part.Box.Size.Y);
        container.Box.Size = size;
    }

    public void StopAllPartAnimations()
    {
        foreach (CharacterPartObject part in parts) part.StopAnimation();
    }

    public void SwitchFacing(bool facingLeft)
    {
        flipped = facingLeft;
        SwitchFacing(facingLeft ? -1f : 1);
    }

    /// <summary>-1 for the left and 1 for the right.</summary>
    public virtual void SwitchFacing(float scale)
    {
        if (parts is not [_, var body, var leg]) return;
        float side = scale < 0 ? -1 : 1;
        // Abs makes repeated calls harmless: a leg at -0.5 turned to the right becomes 0.5, and
        // stays so the next time.
        leg.Box.Scale = new(Math.Abs(leg.Box.Scale.X) * scale, leg.Box.Scale.Y);
        accessory?.Get<CharacterAccessoryAnimator>()?.SetSide(side);
        // The held body tilts against the side: left is -1 and gives 30, right is 1 and gives -30.
        if (!weaponShown) body.ShowStandardSpriteNew(-side * HeldAngle);
    }

    /// <summary>The member can be touched.</summary>
    public virtual void SetControlState(bool state)
    {
        if (container.Exists()) container.AcceptsPointer = state;
        if (Object is { } picture) picture.Interactable = state;
    }

    /// <summary>Hides the sign of the special power for good.</summary>
    public void DestroySuperPowerIcon()
    {
        superPowerIcon?.Destroy();
        // Cleared so that DeactivateSuperPower and CharacterUpdate pass over the destroyed icon.
        superPowerIcon = null;
    }

    public virtual void DeactivateSuperPower()
    {
        if (superPowerIcon.Exists()) superPowerIcon.Active = false;
    }

    public void SetLegsToIdle()
    {
        if (parts is [_, _, var leg]) leg.active = false;
    }

    /// <summary>Gives the figure the parts of its record.</summary>
    protected virtual void CharacterUpdate()
    {
        // Stops at the shorter of the two lists. It runs before ResetToDefault because that reads
        // the sprite from OvCharacterPart.
        for (int i = 0; i < parts.Length && i < Parts.Count; i++)
            (parts[i].OvCharacterPart, parts[i].animTime, parts[i].characterEntity) = (Parts[i], PoseSeconds, this);
        ResetToDefault();
        if (superPowerIcon.Exists() && Character?.CharacterDesign is { } design)
            superPowerIcon.SetImageSprite(SpriteManager.GetSpriteByKey(CharacterManager.Instance.AbilitySpriteKeyFromEnum(design.SpecialAbilityType)));
    }

    protected virtual void CompleteInitializeAnimation()
    {
        if (parts is [var head, _, var leg])
        {
            head.AnimatePartForeverNew();
            leg.AnimatePartForeverNew();
        }
        // A member in training, or one without a record, doesn't start to wander.
        if (Character is { TrainingDesignId: 0 }) BeginWander(1);
        if (accessory is { IsShown: true }) accessory.Get<CharacterAccessoryAnimator>()?.StartHover();
    }
}
