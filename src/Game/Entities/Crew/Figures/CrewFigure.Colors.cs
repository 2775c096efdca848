using System.Collections.Frozen;
using Orvane.Game.Visuals.Crew;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>The figure's outline and colors, which tell whose it is and what happens to it.</summary>
public partial class CrewFigure
{
    private static readonly FrozenDictionary<CharacterPartBorderColor, Color> borderColors = new Dictionary<CharacterPartBorderColor, Color>
    {
        [CharacterPartBorderColor.Black] = Color.Black,
        [CharacterPartBorderColor.Green] = ColorHelper.Lime,
        // Darker than the green by more than three to one: some tell the two only by that.
        [CharacterPartBorderColor.Red] = new(0.85f, 0, 0),
        // Whatever its name says, players know it as white.
        [CharacterPartBorderColor.DarkGreen] = Color.White,
        [CharacterPartBorderColor.Orange] = ColorHelper.GetColor(ColorHelper.ColorPresets.Orange),
        [CharacterPartBorderColor.White] = Color.White,
        [CharacterPartBorderColor.Yellow] = ColorHelper.Yellow,
    }.ToFrozenDictionary();

    private static readonly Color shape = new(0.36f, 0.44f, 0.58f);

    /// <summary>How the parts are drawn: as a rule, and while the ability is ready.</summary>
    public Material? defaultMaterial, flashMaterial;

    private bool flashyEffectEnabled, tinting;

    public void SetPartsColor(Color color, bool includeSubPart = false, bool includeAccessory = false) =>
        EachPicture(picture => picture.Color = color, includeSubPart, includeAccessory);

    /// <summary>Shows the outline alone, for somebody whom the player hasn't met.</summary>
    public void ShowShape()
    {
        SetPartsColor(Color.Black, includeSubPart: true);
        UpdateBorderColor(shape);
    }

    public void SetPartsAlpha(float alpha, bool includeSubPart = true, bool includeAccessory = true) =>
        EachPicture(picture => picture.Color = picture.Color with { A = alpha }, includeSubPart, includeAccessory);

    public void SetButtonPartState(bool state)
    {
        foreach (CharacterPartObject part in parts)
            part.Object.Get<Button>()?.Enabled = state;
    }

    /// <summary>A white outline, or a black one.</summary>
    public void SetBorderState(bool state) => UpdateBorderColor(state ? Color.White : Color.Black);

    /// <summary>Keeps the color for <see cref="ApplyGroupColor"/>, which draws it.</summary>
    public void SetCharacterPartBorderColor(CharacterPartBorderColor color)
    {
        foreach (CharacterPartObject part in parts) part.borderColor = color;
    }

    public void ApplyGroupColor()
    {
        foreach (CharacterPartObject part in parts)
            if (borderColors.TryGetValue(part.borderColor, out Color color)) part.SetOutlineColor(color);
        HideDead();
    }

    /// <summary>Draws another color for now.</summary>
    public void OverrideGroupColor(CharacterPartBorderColor newColor)
    {
        if (borderColors.TryGetValue(newColor, out Color color)) UpdateBorderColor(color);
        HideDead();
    }

    public void BorderColorTo(Color color, float time, Ease easeType = Ease.Linear)
    {
        foreach (CharacterPartObject part in parts)
        {
            Color from = part.Object.Get<SpriteOutline>()?.OutlineColor ?? Color.Black;
            part.Stage.Tweens.Change(part.Object, time, share => part.SetOutlineColor(Color.Mix(from, color, share))).With(easeType);
        }
    }

    public void TintToWhite(bool start)
    {
        if (start == tinting || (start && !IsSeen)) return;
        tinting = start;
        EnableTintWhiteEffect(start);
        if (start || !IsSeen) return;
        ApplyGroupColor();
        SetPartsAlpha(1, includeSubPart: false, includeAccessory: false);
    }

    public void EnableGoldenEffect(bool enableEffect)
    {
        foreach (CharacterPartObject part in parts) part.EnableGoldenEffect(enableEffect);
    }

    public void EnableTintWhiteEffect(bool enableEffect)
    {
        foreach (CharacterPartObject part in parts) part.EnableTintWhiteEffect(enableEffect);
    }

    /// <summary>The outline flashes while the special power is ready, unless that would give away somebody who hides.</summary>
    public void UpdateFlashyBorder()
    {
        bool isReady = Member is { IsPowerReady: true, CloakingFrame: < 1 } && !Configuration.Instance.BattleOptimizerEnabled;
        if (isReady == flashyEffectEnabled) return;
        flashyEffectEnabled = isReady;
        foreach (CharacterPartObject part in parts) part.SetFlashyEffect(isReady, isReady ? flashMaterial : defaultMaterial);
    }

    protected void UpdateBorderColor(Color color)
    {
        foreach (CharacterPartObject part in parts) part.SetOutlineColor(color);
    }

    private void HideDead()
    {
        if (Member.IsAlive || parts is not [var head, var body, _]) return;
        foreach (CharacterPartObject part in (ReadOnlySpan<CharacterPartObject>)[head, body])
        {
            part.active = false;
            part.SetState(false);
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
