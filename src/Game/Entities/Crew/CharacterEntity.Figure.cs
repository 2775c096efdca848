using System.Collections.Frozen;

namespace Orvane.Game.Entities.Crew;

/// <summary>What the member looks like. All of it may be absent.</summary>
public partial class CharacterEntity
{
    private const int FirstPowerLevel = 10;
    private const float HeldAngle = 30, PoseSeconds = 0.5f;

    private static readonly FrozenDictionary<CharacterPartBorderColor, Color> borderColors = new Dictionary<CharacterPartBorderColor, Color>
    {
        [CharacterPartBorderColor.Black] = Color.Black,
        [CharacterPartBorderColor.Green] = new(0, 1, 0),
        [CharacterPartBorderColor.Red] = new(1, 0, 0),
        [CharacterPartBorderColor.DarkGreen] = new(134 / 255f, 193 / 255f, 111 / 255f),
        [CharacterPartBorderColor.Orange] = ColorHelper.GetColor(ColorHelper.ColorPresets.Orange),
        [CharacterPartBorderColor.White] = Color.White,
        [CharacterPartBorderColor.Yellow] = new(1, 0.92156863f, 0.015686275f),
    }.ToFrozenDictionary();

    /// <summary>The head, the body and the legs. The legs carry the others.</summary>
    public CharacterPartObject[] parts = [];

    /// <summary>The figure's rectangle, which takes the touches.</summary>
    public SceneObject? container;

    public SceneObject? accessory, pet, petContainer, passiveAura, allianceIcon, superPowerIcon, selectionArrow, mergeImage;

    /// <summary>Of the parts: as they are, and while the power is ready.</summary>
    public Material? defaultMaterial, flashMaterial;

    /// <summary>The figure looks to the left.</summary>
    public bool flipped;

    private bool flashyEffectEnabled, tinting;

    /// <summary>Draws the figure anew from its record and lets it begin what it does at rest.</summary>
    public void InitializeAnimation()
    {
        StopAllPartAnimations();
        StopWander();
        ResetToDefault();
        if (parts is [var head, _, var leg]) (head.active, leg.active) = (true, false);
        CompleteInitializeAnimation();
    }

    public virtual void UpdateCharacterStatusAnim()
    {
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
        if (Character is not { IsBorrowedCrew: true }) SetBorderState(false);
    }

    public override void ResizeSceneObject()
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
        leg.Box.Scale = new(Math.Abs(leg.Box.Scale.X) * scale, leg.Box.Scale.Y);
        accessory?.Get<CharacterAccessoryAnimator>()?.SetSide(side);
        if (!weaponShown) body.ShowStandardSpriteNew(-side * HeldAngle);
    }

    public virtual void SetPartsColor(Color color, bool includeSubPart = false, bool includeAccessory = false) =>
        EachPicture(picture => picture.Color = color, includeSubPart, includeAccessory);

    public virtual void SetPartsAlpha(float alpha, bool includeSubPart = true, bool includeAccessory = true) =>
        EachPicture(picture => picture.Color = picture.Color with { A = alpha }, includeSubPart, includeAccessory);

    public void SetButtonPartState(bool state)
    {
        foreach (CharacterPartObject part in parts)
            if (part.Object.Get<Button>() is { } button) button.Enabled = state;
    }

    /// <summary>A white outline, or a black one.</summary>
    public virtual void SetBorderState(bool state) => UpdateBorderColor(state ? Color.White : Color.Black);

    /// <summary>Keeps the colour for <see cref="ApplyGroupColor"/>, which draws it.</summary>
    public void SetCharacterPartBorderColor(CharacterPartBorderColor color)
    {
        foreach (CharacterPartObject part in parts) part.borderColor = color;
    }

    public virtual void ApplyGroupColor()
    {
        foreach (CharacterPartObject part in parts)
            if (borderColors.TryGetValue(part.borderColor, out Color color)) part.SetOutlineColor(color);
        HideDead();
    }

    /// <summary>Draws another colour for now.</summary>
    public void OverrideGroupColor(CharacterPartBorderColor newColor)
    {
        if (borderColors.TryGetValue(newColor, out Color color)) UpdateBorderColor(color);
        HideDead();
    }

    public virtual void BorderColorTo(Color color, float time, Ease easeType = Ease.Linear)
    {
        foreach (CharacterPartObject part in parts)
        {
            Color from = part.Object.Get<SpriteOutline>()?.OutlineColor ?? Color.Black;
            part.Stage.Tweens.Change(part.Object, time, share => part.SetOutlineColor(Color.Mix(from, color, share))).With(easeType);
        }
    }

    public virtual void SetFlashyBorderSpriteColour(Color baseColor) { }

    public virtual void TintToWhite(bool start)
    {
        bool isShown = BattleController.Instance is not { CurrentBattleFrameController.frameSkipping: true };
        if (start == tinting || (start && !isShown)) return;
        tinting = start;
        EnableTintWhiteEffect(start);
        if (start || !isShown) return;
        ApplyGroupColor();
        SetPartsAlpha(1, includeSubPart: false, includeAccessory: false);
    }

    public virtual void EnableGoldenEffect(bool enableEffect)
    {
        foreach (CharacterPartObject part in parts) part.EnableGoldenEffect(enableEffect);
    }

    public virtual void EnableTintWhiteEffect(bool enableEffect)
    {
        foreach (CharacterPartObject part in parts) part.EnableTintWhiteEffect(enableEffect);
    }

    /// <summary>The outline flashes while the special power is ready.</summary>
    public virtual void UpdateFlashyBorder()
    {
        bool isReady = IsPowerReady && !Configuration.Instance.BattleOptimizerEnabled;
        if (isReady == flashyEffectEnabled) return;
        flashyEffectEnabled = isReady;
        foreach (CharacterPartObject part in parts) part.SetFlashyEffect(isReady, isReady ? flashMaterial : defaultMaterial);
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
        if (Character is { TrainingDesignId: 0 }) BeginWander(1);
        if (accessory is { IsShown: true }) accessory.Get<CharacterAccessoryAnimator>()?.StartHover();
    }

    protected virtual void UpdateBorderColor(Color color)
    {
        foreach (CharacterPartObject part in parts) part.SetOutlineColor(color);
    }

    private void HideDead()
    {
        if (IsAlive || parts is not [var head, var body, _]) return;
        foreach (CharacterPartObject part in (ReadOnlySpan<CharacterPartObject>)[head, body])
        {
            part.active = false;
            part.SetStateNew(false);
        }
    }

    private void EachPicture(Action<Drawable> change, bool withWorn, bool withAccessory)
    {
        foreach (CharacterPartObject part in parts)
        {
            Change(part.Object);
            if (!withWorn) continue;
            Change(part.subPart);
            Change(part.wieldItem);
        }
        if (withAccessory) Change(accessory);

        void Change(SceneObject? item)
        {
            if (item.Exists() && item.Get<Drawable>() is { } picture) change(picture);
        }
    }
}
