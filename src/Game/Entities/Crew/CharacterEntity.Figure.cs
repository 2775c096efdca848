namespace Orvane.Game.Entities.Crew;

/// <summary>What the member looks like. All of it may be absent.</summary>
public partial class CharacterEntity
{
    /// <summary>The head, the body and the legs.</summary>
    public CharacterPartObject[] parts = [];

    /// <summary>The figure's rectangle, which takes the touches.</summary>
    public SceneObject? container;

    public SceneObject? accessory, pet, petContainer, passiveAura, allianceIcon, superPowerIcon, selectionArrow, mergeImage;

    /// <summary>The figure looks to the left.</summary>
    public bool flipped;

    /// <summary>Draws the figure anew from its record and lets it begin what it does at rest.</summary>
    public void InitializeAnimation() => Pending.Note();

    public virtual void UpdateCharacterStatusAnim() => Pending.Note();
    public virtual void ResetToDefault() => Pending.Note();
    public void ResetCharacterDisplay() => Pending.Note();
    public void StopAllPartAnimations() => Pending.Note();
    public void SwitchFacing(bool facingLeft) => Pending.Note();

    /// <summary>-1 for the left and 1 for the right.</summary>
    public virtual void SwitchFacing(float scale) => Pending.Note();

    public virtual void SetPartsColor(Color color, bool includeSubPart = false, bool includeAccessory = false) => Pending.Note();
    public virtual void SetPartsAlpha(float alpha, bool includeSubPart = true, bool includeAccessory = true) => Pending.Note();
    public void SetButtonPartState(bool state) => Pending.Note();

    /// <summary>A white outline, or a black one.</summary>
    public virtual void SetBorderState(bool state) => Pending.Note();

    /// <summary>Keeps the colour for <see cref="ApplyGroupColor"/>, which draws it.</summary>
    public void SetCharacterPartBorderColor(CharacterPartBorderColor color) => Pending.Note();

    public virtual void ApplyGroupColor() => Pending.Note();

    /// <summary>Draws another colour for now.</summary>
    public void OverrideGroupColor(CharacterPartBorderColor newColor) => Pending.Note();

    public virtual void BorderColorTo(Color color, float time, Ease easeType = Ease.Linear) => Pending.Note();
    public virtual void SetFlashyBorderSpriteColour(Color baseColor) { }
    public virtual void TintToWhite(bool start) => Pending.Note();

    /// <summary>The member can be touched.</summary>
    public virtual void SetControlState(bool state) => Pending.Note();

    /// <summary>Hides the sign of the special power for good.</summary>
    public void DestroySuperPowerIcon() => Pending.Note();

    public virtual void DeactivateSuperPower() => Pending.Note();
}
