using Orvane.Game.Entities.Ship;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>A crew member as menus draw it.</summary>
public class CrewMenuFigure : CrewFigure
{
    private const float FlashSeconds = 1;
    private const int AboveMenus = 3;
    private static readonly Vector2 besideFeet = new(-10.5f, -(float)Grid.GRID_WIDTH / 2 - 2);

    /// <summary>A press is under way that has not become a drag.</summary>
    private bool clicking;

    /// <summary>The player has not looked at the member yet.</summary>
    public SceneObject? newMarker;

    /// <summary>Over a small figure it is as large as they are.</summary>
    public override SceneObject? TouchableSign => barContainer;

    /// <summary>In a fight the bar shows the hit points.</summary>
    public override void DefaultBarUpdate()
    {
        base.DefaultBarUpdate();
        if (!Member.InBattle || Record == null) return;
        SetBarState(true);
        if (bar.Exists()) bar.Box.Scale = new(Ratio.Of(Member.Hp, Member.MaxHp), 1);
        if (barText.Exists()) barText.Value = HitPoints;
    }

    public override void ShowBubbleAnimation()
    {
        if (Record is { IsAvailable: true, TrainingDesignId: 0 } && RemainingFatigue == 0) DestroyBubbleAnimation();
        else base.ShowBubbleAnimation();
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
            case PointerMoment.Up: SetSpriteClickState(true); break;
            case PointerMoment.Click:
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
        Record?.IsNewThisSession = false;
        if (newMarker.Exists()) newMarker.Active = false;
        base.ShowStatsPanel();
        if (statsPanel.Exists()) RaiseStatsPanel(statsPanel.Get<Canvas>()!);
    }

    /// <summary>Turns from a black shape into itself.</summary>
    public void FadeBlackToWhite(float borderFadeTime, float partFadeTime)
    {
        SetPartsColor(Color.Black, includeSubPart: true);
        UpdateBorderColor(Color.Black);
        Stage.Tweens.Change(Object, borderFadeTime, share => UpdateBorderColor(new(share, share, share))).Then(() =>
        {
            UpdateBorderColor(Color.Black);
            Stage.Tweens.Change(Object, partFadeTime, share => SetPartsColor(new(share, share, share), includeSubPart: true));
        });
    }

    /// <summary>Becomes a white light, and somebody new out of it.</summary>
    public void PlayWhiteTransformAnimation() => Stage.Tweens.Change(Object, 2 * FlashSeconds, share =>
    {
        foreach (CharacterPartObject part in parts)
            part.Object.Get<Image>()?.Values.Set(ShaderController.SineGlowFade, 1 - Math.Abs(2 * share - 1));
    });

    /// <summary>
    /// Lists cut off what they hold, and at an edge of the screen half of the panel would be missing. The figure's size doesn't change it.
    /// </summary>
    private void RaiseStatsPanel(Canvas panel)
    {
        panel.LeavesMasks = true;
        panel.SortingLayer = SortingLayers.Default;
        panel.Order = AboveMenus;
        panel.Box.Scale = Vector2.One / Box.ToRoot.M22;
        Vector2 pixel = Stage.FindView(Object)!.ToScreen(Box.WorldPosition);
        bool hangs = pixel.Y < Stage.Screen.Height / 2f;
        panel.Box.Pivot = new(Math.Clamp(pixel.X / Stage.Screen.Width, 0, 1), hangs ? 1 : 0);
        if (!hangs) return;
        panel.Box.Offset = default;
        panel.Object.Children[0].Box.Pin(new(0.5f, 1));
    }

    protected override void Start() => FollowAbsence();

    /// <summary>In a menu a pet sits beside its owner.</summary>
    public override void WearView(ItemDesign? itemDesign, ItemSubType subType)
    {
        base.WearView(itemDesign, subType);
        if (subType != ItemSubType.EquipmentPet || itemDesign == null || !petContainer.Exists()) return;
        if (!pet.Exists())
        {
            Image animal = petContainer.AddPicture("Animal", null, "CharacterParts", 1);
            animal.Box.Pivot = new(0.5f, 0);
            animal.Box.Position = besideFeet;
            pet = animal.Object;
            petEntity = new();
            petEntity.ShowOn(pet);
        }
        pet.SetImageSprite(itemDesign.ImageSprite);
        pet.Active = true;
        petEntity!.SetItemDesignModel(itemDesign);
    }

    private void SetSpriteClickState(bool state)
    {
        SetButtonPartState(state);
        foreach (SceneObject? worn in (ReadOnlySpan<SceneObject?>)[accessory, .. parts.Select(part => part.subPart)])
            if (worn.Exists() && worn.Get<Button>() is { } button) button.Enabled = state;
    }
}
