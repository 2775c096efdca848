using System.Globalization;
using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>How somebody fights, with what powers do to them now.</summary>
public sealed class AdventureStatsPanel : Component
{
    private const double SlowestFrames = 80;
    private const string Better = "lime", Worse = "grey";

    public Image portrait = null!;
    public Text nameText = null!, levelText = null!, hpText = null!, damageText = null!, resistanceText = null!, abilityText = null!, abilityPowerText = null!, speedText = null!;

    /// <summary>Tells what their power does.</summary>
    public SceneObject infoButtonIcon = null!;

    public OvCharacter? OvCharacter { get; private set; }

    private static IFormatProvider Plain => CultureInfo.InvariantCulture;

    /// <summary>Nobody is a row of question marks.</summary>
    public void UpdatePanel(CharacterAdventureEntity? member, bool battleStarted)
    {
        Object.Active = true;
        if (member is not { Character: { CharacterDesign: { } design } record })
        {
            nameText.Value = "???";
            levelText.Value = "?";
            foreach ((Text text, string label) in new[] { (hpText, "HP"), (damageText, "Damage"), (resistanceText, "Dmg. Resist"), (abilityText, "Ability"), (abilityPowerText, "Ability Power"), (speedText, "Speed") })
                text.Value = $"{label.Translate()}: ???";
            return;
        }
        OvCharacter = record;
        OvCharacter.CharacterStats stats = record.currentStats;
        portrait.SetPicture(record.ProfileSprite);
        nameText.Value = record.CharacterName;
        levelText.Value = $"{record.Level}";
        hpText.Value = string.Create(Plain, $"{"HP".Translate()}: {(battleStarted ? member.Hp : member.MaxHp) / 100:0.##}/{member.MaxHp / 100:0.#}");
        damageText.Value = string.Create(Plain, $"{"Damage".Translate()}: {stats.ATK:0.##}{Change(stats.ATK * (member.damageDealtModifier - 1), "0.##")}");
        double resisted = 1 - member.damageReceivedModifier;
        resistanceText.Value = $"{"Dmg. Resist".Translate()}: " + (resisted == 0 ? "0%"
            : string.Create(Plain, $"<color={(resisted > 0 ? Better : Worse)}>{(resisted > 0 ? "" : "-")}{Math.Abs(resisted) * 100:0.0}%</color>"));
        abilityText.Value = design.SpecialAbilityType.ToNameString();
        bool isShared = design.SpecialAbilityType is SpecialAbilityType.DamageToSameRoomCharacters or SpecialAbilityType.HealSameRoomCharacters;
        abilityPowerText.Value = string.Create(Plain, $"{"Ability Power".Translate()}: {stats.ABL * (isShared ? 0.5 : 1):0.##}");
        double speed = member.CharacterSpeed, now = SlowestFrames / (SlowestFrames / (speed * member.speedModifier) + member.frameModifier);
        speedText.Value = string.Create(Plain, $"{"Speed".Translate()}: {speed:0.##}{Change(now - speed, "0.00")}");
    }

    /// <summary>The same as long as it is about them.</summary>
    public void Refresh(CharacterAdventureEntity member)
    {
        if (Object.Active && OvCharacter == member.Character) UpdatePanel(member, true);
    }

    public void Deactivate()
    {
        OvCharacter = null;
        Object.Active = false;
    }

    private static string Change(double by, string form) => Math.Abs(by) < 0.005 ? ""
        : $"<color={(by > 0 ? Better : Worse)}> {(by > 0 ? '+' : '-')}{Math.Abs(by).ToString(form, Plain)}</color>";
}
