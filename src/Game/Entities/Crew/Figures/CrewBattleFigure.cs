using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>
/// Somebody who fights. Outline and bar tell whose they are, wherever
/// they stand, and how they are. What lasts is read from the member.
/// </summary>
public sealed partial class CrewBattleFigure : CrewFigure
{
    /// <summary>The time between two jolts: longer than one takes, also on a slow machine.</summary>
    private const float FlinchSeconds = 0.6f;

    private const float Cloaked = 0.5f;

    private static readonly Color friend = new(0, 200 / 255f, 20 / 255f), foe = new(195 / 255f, 45 / 255f, 45 / 255f);

    private static readonly (Func<CharacterBattleEntity, bool> Lasts, Action<CrewBattleFigure, bool> Show)[] conditions =
    [
        (static member => member.IsInvulnerable, static (figure, state) => figure.ShowInvulnerable(state)),
        (static member => member.IsPhaseShifted, static (figure, state) => figure.ShowPhaseShift(state)),
        (static member => member.HasBloodlust, static (figure, state) => figure.ShowBloodlust(state)),
        (static member => member.Character is { collectionBonus.activationChance: > 0 },
            static (figure, state) => figure.ShowAura(state ? figure.Record?.CharacterDesign?.CollectionDesign : null)),
        (static member => member.Cloaking, static (figure, state) => figure.SetPartsAlpha(state ? Cloaked : 1)),
        (static member => member.HasUseForPower, static (figure, state) => figure.EnableTintWhiteEffect(state)),
        (static member => member is { isSelected: true, IsPowerReady: true }, static (figure, state) => figure.OfferPower(state)),
    ];

    private readonly bool[] shown = new bool[conditions.Length];
    private bool isFoe;
    private int frozenFor, stunnedFor;
    private double lastX, calmAgain;
    private CharacterBattleEntity? petsVictim;

    /// <summary>The player presses it to let the chosen member use its power.</summary>
    public SceneObject? powerButton;

    /// <summary>It is as large as they are. A click on a foe's means the room behind it.</summary>
    public override SceneObject? TouchableSign => isFoe ? null : barContainer;

    private CharacterBattleEntity Fighter => (CharacterBattleEntity)Member;

    public void TakeSide(bool isFoe)
    {
        this.isFoe = isFoe;
        barContainer?.AcceptsPointer = !isFoe;
        lastX = Member.Position.x;
        SetCharacterPartBorderColor(isFoe ? CharacterPartBorderColor.Red : CharacterPartBorderColor.Green);
        ApplyGroupColor();
        // Red and green look alike to some: a foe's level stands on the color, a friend's within it.
        crewLevelFrame?.Find("Plate")?.Active = !isFoe;
        DefaultBarUpdate();
    }

    protected override void UpdateUI()
    {
        base.UpdateUI();
        if (powerButton is { Active: true }) superPowerIcon!.Active = false;
    }

    public override void DefaultBarUpdate()
    {
        bar?.Box.Scale = new(Ratio.Of(Member.Hp, Member.MaxHp), 1);
        barText?.Value = HitPoints;
        if (Record is { } record) ShowRank(record);
        SetBarColor(isFoe ? foe : friend);
    }

    public override void WearView(ItemDesign? itemDesign, ItemSubType subType)
    {
        base.WearView(itemDesign, subType);
        if (subType != ItemSubType.EquipmentPet || itemDesign == null || Fighter.OvBattleCharacter is not { } record) return;
        KeepPet(itemDesign);
        petEntity!.SetWalkingSpeed(Math.Max(record.WalkSpeed, record.RunSpeed) * BattleMath.FramesPerSecond);
        petEntity.animationGetAttackPositionDelegate = GivePetAttackPos;
    }

    public void SendPet(CharacterBattleEntity victim)
    {
        petsVictim = victim;
        petEntity?.ToggleAnimationState(PetEntity.AnimationState.Attack);
    }

    /// <summary>Somebody strikes the member.</summary>
    public void Flinch()
    {
        // Another one meanwhile would begin beside its place.
        if (Stage.Clock.RealNow < calmAgain) return;
        calmAgain = Stage.Clock.RealNow + FlinchSeconds;
        parts[^1].Object.Parent!.Jolt(1);
    }

    /// <summary>On the other ship they look to the left at first.</summary>
    public void ComeAboard()
    {
        lastX = Member.Position.x;
        Member.SwitchFacing(true);
    }

    public override void Die()
    {
        base.Die();
        if (accessory.Exists()) accessory.Active = false;
    }

    /// <summary>Whoever had fallen stands there whole and armed.</summary>
    public void Rise()
    {
        foreach (CharacterPartObject part in parts) part.SetState(true);
        barContainer?.Active = true;
        SetControlState(true);
        container?.AcceptsPointer = ShowHp;
        ShowGears();
        UpdateCharacterStatusAnim();
        Member.WieldWeapon();
    }

    /// <summary>Whoever is still merging stays out of this fight, also when it outlasts that.</summary>
    protected override void Start()
    {
        if (Record is { IsAvailable: false } record) CountDown(record.AvailableDate, DestroyNotification);
    }

    protected override void Update()
    {
        base.Update();
        for (int i = 0; i < conditions.Length; i++)
        {
            bool lasts = Member.IsAlive && conditions[i].Lasts(Fighter);
            if (lasts == shown[i]) continue;
            shown[i] = lasts;
            conditions[i].Show(this, lasts);
        }
        Strike(ref frozenFor, Member.PauseCount, static figure => figure.ShowFrozen(), static figure => figure.EndFreeze());
        Strike(ref stunnedFor, Member.StunCount, static figure => figure.ShowStunned(), static figure => figure.EndStun());
        StepAside();
        RaiseNumber();
        PlacePower();
        UpdateFlashyBorder();
        if (Fighter is { weaponShown: true, weaponResetFrameTimer: <= 0 }) Fighter.HideWeapon();
        LookAhead();
    }

    /// <summary>Ice and stars stay as long as the member is struck. They begin anew around whoever is struck for longer.</summary>
    private void Strike(ref int shownFor, int left, Action<CrewBattleFigure> begin, Action<CrewBattleFigure> end)
    {
        if (!Member.IsAlive) left = 0;
        if (left > shownFor) begin(this);
        else if (left == 0 && shownFor > 0) end(this);
        shownFor = left;
    }

    /// <summary>Whoever walks looks where they go.</summary>
    private void LookAhead()
    {
        double x = Member.Position.x;
        if (x != lastX && x < lastX != Member.flipped) Member.SwitchFacing(x < lastX);
        lastX = x;
    }

    private Vector2 GivePetAttackPos() =>
        (petsVictim ?? Fighter).LocalPosition.ConvertToVector2() + new Vector2(0, (float)Grid.GRID_WIDTH / (petsVictim == null ? 2 : 1));

    private void OfferPower(bool state)
    {
        powerButton!.Active = state;
        superPowerIcon!.Active = !state && Member.IsPowerReady;
    }
}
