using Orvane.Game.Battle.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>How somebody of the crew is. Their power can be used here too, where nothing sways.</summary>
public sealed class CrewCell : ListRow<CharacterBattleEntity>
{
    private const float Gone = 0.2f;

    private static readonly Color DeadCrewColor = new(1, 0, 0, 0.5f);

    public Image HeadImage = null!, HealthFill = null!, PowerIcon = null!;
    public Text HealthText = null!;
    public SceneObject SelectedIcon = null!, PowerButton = null!, ReadySign = null!;

    /// <summary>Gifts come with experience.</summary>
    public static bool HasPower(OvCharacter? record) =>
        record is { Level: >= CrewLevels.FirstAbility, CharacterDesign.SpecialAbilityType: not SpecialAbilityType.None };

    protected override void Fill(CharacterBattleEntity record)
    {
        HeadImage.SetPicture(record.Character?.CharacterParts.FirstOrDefault()?.StandardSprite);
        PowerIcon.Object.Active = HasPower(record.Character);
        PowerIcon.SetPicture(record.Character?.CharacterDesign?.GetSuperPowerSprite());
    }

    protected override void Start() =>
        Follow(() => Math.Max(0, Record.Hp), points => HealthText.Value = (points / 100).Written("F1"));

    protected override void Update()
    {
        HealthFill.FillAmount = Ratio.Of(Record.Hp, Record.MaxHp);
        HeadImage.Color = Record.IsAlive ? Color.White : DeadCrewColor;
        bool isReady = Record.CanUsePowerNow;
        ReadySign.Active = PowerButton.AcceptsPointer = isReady;
        PowerIcon.Object.Alpha = Record.SpecialUsed || !Record.IsAlive ? Gone : 1;
        SelectedIcon.Active = Record == Object.GetAbove<BattleSceneUIManager>()?.SelectedMember;
    }

    private void UsePower() => Object.GetAbove<BattleSceneUIManager>()?.UsePower(Record);
}
