using System.Globalization;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Numbers and words that jump up and fade.</summary>
public sealed partial class SceneBattleView
{
    public override void Damaged(GameEntity entity, double damage)
    {
        // What a hull loses is what its rooms have shown.
        if (entity is not ShipBattleEntity && IsSeen(entity)) effects.ShowDamageText(PlaceOf(entity), damage);
    }

    public override void Say(CharacterBattleEntity member, string text) => Show(member, text.Translate());

    public override void Blocked(CharacterBattleEntity member) => Show(member, "Blocked".Translate() + "!");

    public override void Gained(CharacterBattleEntity member, EnhancementType what, double amount) =>
        Show(member, $"<color=lime>+{amount.ToString("0.#", CultureInfo.InvariantCulture)}</color>");

    private void Show(CharacterBattleEntity member, string text)
    {
        if (IsSeen(member)) effects.ShowFloatingText(PlaceOf(member), text);
    }
}
