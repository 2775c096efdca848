using System.Globalization;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Numbers and words that jump up and fade.</summary>
public sealed partial class SceneBattleView
{
    public override void Damaged(GameEntity entity, double damage)
    {
        // What a hull loses is what its rooms have shown.
        if (entity is not ShipBattleEntity) ShowDamage(entity, PlaceOf(entity), damage);
    }

    public override void Say(CharacterBattleEntity member, string text) => ShowText(member, PlaceOf(member), text.Translate());

    public override void Blocked(CharacterBattleEntity member) => ShowText(member, PlaceOf(member), "Blocked".Translate() + "!");

    public override void Gained(CharacterBattleEntity member, EnhancementType what, double amount) =>
        ShowText(member, PlaceOf(member), $"<color=lime>+{amount.ToString("0.#", CultureInfo.InvariantCulture)}</color>");

    private void ShowMiss(GameEntity missile) => ShowText(missile, PlaceOf(missile), $"<color=red>{"MISS".Translate()}</color>");

    private void ShowDamage(GameEntity entity, Vector2 place, double damage)
    {
        if (FeatureManager.showDamageText && Configuration.Instance.BattleShowingDamageText && IsSeen(entity)) texts.Take().Show(place, damage);
    }

    private void ShowText(GameEntity entity, Vector2 place, string text)
    {
        if (IsSeen(entity)) texts.Take().Show(place, text);
    }
}
