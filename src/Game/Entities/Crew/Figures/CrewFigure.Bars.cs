using System.Globalization;
using Orvane.Game.Entities.Crew.Signs;
using Orvane.Game.Visuals.Core;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>The bars and signs above the member.</summary>
public partial class CrewFigure
{
    private const float BarOpacity = 0.8f, BackgroundOpacity = 0.4f, LevelBackground = 13;
    private const int FirstColoredLevel = 1_000_001, EquipmentKinds = 6;

    private static readonly string[] crewTierSpriteKeys = ["MergeBronzeBadge", "MergeSilverBadge", "MergeGoldBadge"];

    /// <summary>The level's color, by how many kinds of equipment a member can wear.</summary>
    private static readonly string[] levelColors = ["Grey", "Blue", "NavyBlue", "Green", "Red", "Purple", "Golden"];

    public SceneObject? barContainer, barFrame, barBackground, bar, staminaBar;
    public SceneObject? crewLevelFrame, crewLevelFrameBg, crewTierFrame, levelUpIcon, levelUpFlash;
    public Text? crewLevelText, barText;
    public Color barColor = new(127.5f, 0, 127.5f);

    /// <summary>The value that the bar shows.</summary>
    public SortType sortType = SortType.LVL;

    /// <summary>Where the bars were when they last followed the figure.</summary>
    public Vector2 lastWorldPosition;

    /// <summary>The bars stand in layers that the whole crew shares.</summary>
    public bool hasMovedToWorld;

    /// <summary>A figure without its frame cannot be touched.</summary>
    public bool ShowHp
    {
        get;
        set
        {
            field = value;
            if (barFrame.Exists()) barFrame.Active = value;
            if (container.Exists()) container.AcceptsPointer = value;
        }
    } = true;

    /// <summary>How far the member has come from its level to the next one.</summary>
    protected float Experience => Record?.LevelShare ?? 0;

    /// <summary>The bars are drawn anew when one of these values changes, whoever changed it.</summary>
    private CrewSigns Signs =>
        Record is not { } record
            ? default : new(record.Level, record.Xp, record.BoostLevel, sortType, ValueOf(record, sortType), Member.Hp, Member.Stamina,
                Member.InBattle, Member.IsAlive, record.IsAvailable, Member.IsPowerReady, CanRise);

    /// <summary>The player could raise the member's level now.</summary>
    protected bool CanRise =>
        !Member.InBattle && Lookups.Current.CurrentBattle == null
        && Record is { IsBorrowedCrew: false } and CharacterInterface { CanLevelUp: true };

    /// <summary>Shows the member as its record is now.</summary>
    protected virtual void UpdateUI()
    {
        if (Record is not { } record || !barContainer.Exists()) return;
        EnableGoldenEffect(record.BoostLevel > 2);
        DefaultBarUpdate();
        superPowerIcon?.Active = Member.IsPowerReady;
        staminaBar?.Box.Scale = new(Ratio.Of(Member.Stamina, Member.MaxStamina), 1);
        SetLevelUpIconState(CanRise);
        SetMergeState(!record.IsAvailable);
    }

    public virtual void DefaultBarUpdate()
    {
        if (Record is not { } record) return;
        string? value = StatOf(record, sortType);
        SetBarState(value == null);
        ShowRank(record);
        SetBarColor(barColor);
        if (value == null && bar.Exists()) bar.Box.Scale = new(Experience, 1);
        if (barText.Exists()) barText.Value = value?.Translate() ?? "";
    }

    /// <summary>The level, and a badge for whoever has merged.</summary>
    protected void ShowRank(OvCharacter record)
    {
        if (crewLevelText.Exists()) crewLevelText.Value = record.Level.ToString(CultureInfo.InvariantCulture);
        if (!crewTierFrame.Exists()) return;
        crewTierFrame.Active = record.BoostLevel >= 1;
        if (record.BoostLevel >= 1)
            crewTierFrame.SetImageSprite(SpriteManager.GetSpriteByKey(crewTierSpriteKeys[Math.Min(record.BoostLevel,
                crewTierSpriteKeys.Length) - 1]));
    }

    public void SetBarColor(Color color)
    {
        SpriteRendererOverride.SetColor(crewLevelFrame, color);
        foreach (SceneObject? part in (ReadOnlySpan<SceneObject?>)[bar, barBackground])
            SpriteRendererOverride.SetColor(part, color with { A = SpriteRendererOverride.GetColor(part).A });
        SetLevelBgColor();
    }

    public void SetBarState(bool state)
    {
        SpriteRendererOverride.SetAlpha(bar, state ? BarOpacity : 0);
        SpriteRendererOverride.SetAlpha(barBackground, state ? BackgroundOpacity : 0);
    }

    /// <summary>Only fused crew has a colored level.</summary>
    public void SetLevelBgColor()
    {
        if (crewLevelFrameBg is not { } frame || !frame.Exists() || Record?.CharacterDesign is not { } design) return;
        if (design.CharacterDesignId < FirstColoredLevel)
        {
            frame.Active = false;
            return;
        }
        string color = levelColors[BitOperations.PopCount((uint)design.EquipmentMask & ((1 << EquipmentKinds) - 1))];
        if (SpriteManager.GetSpriteByKey($"Assets/Resources_AA/ChinaResources/UI/crewLevel{color}Bg.png")?.EngineSprite is not { } picture)
            return;
        frame.SetImageSprite(picture, nativeSize: false, ImageMode.Sliced);
        frame.Box.Size = new(LevelBackground);
        frame.Active = true;
    }

    public void SetLevelUpIconState(bool state)
    {
        if (!levelUpIcon.Exists()) return;
        levelUpIcon.Active = state;
        if (levelUpFlash.Exists()) levelUpFlash.Active = state;
        LevelUpPulse pulse = levelUpIcon.GetOrAdd<LevelUpPulse>();
        if (state) pulse.Begin(this);
        else pulse.End();
    }

    /// <summary>The member leaps for joy four times. Nothing else can happen to it meanwhile.</summary>
    public void PlayBounceAnimation()
    {
        if (parts is not [_, _, var leg]) return;
        SetControlState(false);
        StopAllPartAnimations();
        (Member as CharacterMainEntity)?.StopWander();
        float side = Member.flipped ? -1 : 1;
        Queue<float> sizes = new([1.25f, 0.8f, 1.25f, 0.8f, 1.25f, 0.8f, 1.25f, 0.8f, 1]);
        Leap();

        void Leap()
        {
            if (sizes.TryDequeue(out float size)) leg.Object.Grow(new Vector2(side * size, size), 0.3f).With(Ease.InOut).Then(Leap);
            else leg.Object.After(0.1f, () =>
            {
                SetControlState(true);
                Member.InitializeAnimation();
            });
        }
    }

    public void RunLevelUpEffect() => CrewSparks.Rise(Object, 5, 10, 5, new((float)Member.Width / 2 + 5, 5));

    /// <summary>Moves the bars into layers that the whole crew shares, so that each kind is drawn at once.</summary>
    public virtual void MoveToWorldContainer(BatchingContainer batchingController) { }

    /// <summary>Shows or hides the bars. In the shared layers they do not go with the figure.</summary>
    public void EnableObjects(bool active)
    {
        foreach (SceneObject? part in WorldBars)
            if (part.Exists()) part.Active = active;
        if (barFrame.Exists()) barFrame.Active = active && ShowHp;
    }

    /// <summary>Keeps the bars there above the figure.</summary>
    public virtual void UpdateWorldObjectsPosition() { }

    /// <summary>Takes them back.</summary>
    public void RevertParent()
    {
        if (!hasMovedToWorld || !barContainer.Exists()) return;
        hasMovedToWorld = false;
        foreach (SceneObject? part in WorldBars) part?.MoveTo(barContainer, keepsWorldPlace: true);
    }

    /// <summary>What stands in the shared layers.</summary>
    protected SceneObject?[] WorldBars => [bar, crewLevelFrame, staminaBar, barBackground];

    /// <summary>The value that the crew can be sorted by; null for what is no value of theirs.</summary>
    public static double? ValueOf(OvCharacter record, SortType type)
    {
        OvCharacter.CharacterStats stats = record.currentStats;
        return type switch
        {
            SortType.HP => stats.HP,
            SortType.ATK => stats.ATK,
            SortType.RPR => stats.RPR,
            SortType.ABL => stats.ABL,
            SortType.STA => (int)stats.STA,
            SortType.PLT => stats.PLT,
            SortType.SCI => stats.SCI,
            SortType.ENG => stats.ENG,
            SortType.WPN => stats.WPN,
            SortType.RST => stats.RST,
            _ => null,
        };
    }

    /// <summary>Null for what the bar itself shows.</summary>
    public static string? StatOf(OvCharacter record, SortType type) => ValueOf(record, type)?.Written("0.##");
}
