using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Fights;

/// <summary>How somebody fights, with what powers do to them now.</summary>
public sealed class AdventureStatsPanel : Component
{
    private const string Better = "lime", Worse = "grey";

    public Image portrait = null!;
    public Text nameText = null!, levelText = null!, hpText = null!, damageText = null!, resistanceText = null!, abilityText = null!,
        abilityPowerText = null!, speedText = null!;

    /// <summary>Tells what their power does.</summary>
    public SceneObject infoButtonIcon = null!;

    private CharacterAdventureEntity? member;

    public OvCharacter? OvCharacter => member?.Character;

    /// <summary>Without anybody, the values are question marks.</summary>
    public void Show(CharacterAdventureEntity? shown)
    {
        member = shown;
        Object.Active = true;
    }

    public void Deactivate()
    {
        member = null;
        Object.Active = false;
    }

    protected override void Start() => Follow(() => member is { } shown
        ? (shown, shown.Hp, shown.MaxHp, shown.damageDealtModifier, shown.damageReceivedModifier, shown.speedModifier, shown.frameModifier)
        : default, _ => Write());

    private void Write()
    {
        infoButtonIcon.Active = member != null;
        if (member is not { Character: { CharacterDesign: { } design } record })
        {
            portrait.SetPicture(SpriteManager.GetSpriteByKey("ProfileDefault"));
            nameText.Value = "???";
            levelText.Value = "?";
            foreach ((Text text, string label) in new[]
            {
                (hpText, "HP"),
                (damageText, "Damage"),
                (resistanceText, "Dmg. Resist"),
                (abilityText, "Ability"),
                (abilityPowerText, "Ability Power"),
                (speedText, "Speed"),
            })
                text.Value = $"{label.Translate()}: ???";
            return;
        }
        OvCharacter.CharacterStats stats = record.currentStats;
        portrait.SetPicture(record.ProfileSprite);
        nameText.Value = record.CharacterName;
        levelText.Value = $"{record.Level}";
        hpText.Value = $"{"HP".Translate()}: {(member.Hp / 100).Written("0.##")}/{(member.MaxHp / 100).Written("0.#")}";
        damageText.Value =
            $"{"Damage".Translate()}: {stats.ATK.Written("0.##")}{Change(stats.ATK * (member.damageDealtModifier - 1), "0.##")}";
        double resisted = 1 - member.damageReceivedModifier;
        resistanceText.Value = $"{"Dmg. Resist".Translate()}: " + (resisted == 0 ? 0.Percent()
            : $"<color={(resisted > 0 ? Better : Worse)}>{(resisted > 0 ? "" : "-")}{(Math.Abs(resisted) * 100).Percent("0.0")}</color>");
        abilityText.Value = design.SpecialAbilityType.ToNameString();
        // Each of several gets half.
        double share = design.SpecialAbilityType
            is SpecialAbilityType.DamageToSameRoomCharacters or SpecialAbilityType.HealSameRoomCharacters ? 0.5 : 1;
        abilityPowerText.Value = $"{"Ability Power".Translate()}: {(stats.ABL * share).Written("0.##")}";
        double speed = member.CharacterSpeed;
        double now = GroundRules.FramesPerTurn / (GroundRules.FramesPerTurn / (speed * member.speedModifier) + member.frameModifier);
        speedText.Value = $"{"Speed".Translate()}: {speed.Written("0.##")}{Change(now - speed, "0.00")}";
    }

    private static string Change(double by, string form) => Math.Abs(by) < 0.005 ? ""
        : $"<color={(by > 0 ? Better : Worse)}> {(by > 0 ? '+' : '-')}{Math.Abs(by).Written(form)}</color>";
}
