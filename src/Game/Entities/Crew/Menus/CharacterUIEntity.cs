using System.Globalization;

namespace Orvane.Game.Entities.Crew.Menus;

/// <summary>A crew member in a menu.</summary>
public class CharacterUIEntity : CharacterEntity
{
    private const float FlashSeconds = 1;

    /// <summary>A press is under way that has not become a drag.</summary>
    private bool clicking;

    /// <summary>The player has not looked at the member yet.</summary>
    public SceneObject? newMarker;

    public override bool IsUI => true;

    public override void Appear()
    {
        base.Appear();
        BeginAbsence();
    }

    /// <summary>In a fight the bar shows the hit points.</summary>
    public override void DefaultBarUpdate()
    {
        base.DefaultBarUpdate();
        if (!InBattle || Character == null) return;
        SetBarState(true);
        if (bar.Exists()) bar.Box.Scale = new(MaxHp <= 0 ? 0 : (float)Math.Clamp(Hp / MaxHp, 0, 1), 1);
        if (barText.Exists()) barText.Value = (Hp / 100).ToString(Hp < 10 ? "0.00#" : "##.0", CultureInfo.InvariantCulture);
    }

    /// <summary>The legs alone turn the figure: what it wears keeps its place.</summary>
    public override void SwitchFacing(float scale)
    {
        if (parts is not [_, _, var leg]) return;
        leg.Box.Scale = new(Math.Abs(leg.Box.Scale.X) * scale, leg.Box.Scale.Y);
        accessory?.Get<CharacterAccessoryAnimator>()?.SetSide(scale < 0 ? -1 : 1);
    }

    public override void ShowBubbleAnimation()
    {
        if (Character is { IsAvailable: true, TrainingDesignId: 0 } && RemainingFatigue == 0) DestroyBubbleAnimation();
        else base.ShowBubbleAnimation();
    }

    public override void RemoveDonatedCrew(bool destroy, RoomEntity? teleportTarget = null)
    {
        base.RemoveDonatedCrew(destroy, teleportTarget);
        MainSceneUIManager.Instance?.UpdateAllResourcePanels();
    }

    public override void OnPointer(PointerMoment moment)
    {
        switch (moment)
        {
            case PointerMoment.Down:
                SoundManager.Instance.PlaySound("RoomSelection.ogg");
                SetSpriteClickState(false);
                clicking = true;
                base.OnPointer(moment);
                break;
            case PointerMoment.Up:
                SetSpriteClickState(true);
                if (clicking) base.OnPointer(moment);
                clicking = false;
                break;
            case PointerMoment.DragStart:
                SetSpriteClickState(true);
                clicking = false;
                base.OnPointer(moment);
                break;
            case PointerMoment.Exit: clicking = false; break;
            default: break;
        }
    }

    public override void ShowStatsPanel()
    {
        if (Character != null) Character.IsNewThisSession = false;
        if (newMarker.Exists()) newMarker.Active = false;
        base.ShowStatsPanel();
    }

    /// <summary>Turns from a black shape into itself.</summary>
    public void FadeBlackToWhite(float borderFadeTime, float partFadeTime)
    {
        if (Object is not { } figure) return;
        SetPartsAlpha(0, includeAccessory: false);
        UpdateBorderColor(Color.Black);
        figure.Stage.Tweens.Change(figure, borderFadeTime, share => UpdateBorderColor(new(share, share, share))).Then(() =>
        {
            UpdateBorderColor(Color.Black);
            figure.Stage.Tweens.Change(figure, partFadeTime, share => SetPartsAlpha(share, includeAccessory: false));
        });
    }

    /// <summary>Becomes a white light, and somebody new out of it.</summary>
    public void PlayWhiteTransformAnimation()
    {
        if (Object is not { } figure) return;
        figure.Stage.Tweens.Change(figure, 2 * FlashSeconds, share =>
        {
            foreach (CharacterPartObject part in parts)
                part.Object.Get<Image>()?.Values.Set(ShaderController.SineGlowFade, 1 - Math.Abs(2 * share - 1));
        });
    }

    /// <summary>In a menu nobody walks about.</summary>
    protected override void CompleteInitializeAnimation()
    {
        if (parts is not [var head, _, var leg]) return;
        head.AnimatePartForever();
        leg.AnimatePartForever();
    }

    private void SetSpriteClickState(bool state)
    {
        SetButtonPartState(state);
        foreach (SceneObject? worn in (ReadOnlySpan<SceneObject?>)[accessory, .. parts.Select(part => part.subPart)])
            if (worn.Exists() && worn.Get<Button>() is { } button) button.Enabled = state;
    }
}
