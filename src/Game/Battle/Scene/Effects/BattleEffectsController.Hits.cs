using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Hits, misses and numbers.</summary>
public sealed partial class BattleEffectsController
{
    private readonly Dictionary<RoomBattleEntity, int> lastHits = [];

    private static bool ShowsDamage => FeatureManager.showDamageText && Configuration.Instance.BattleShowingDamageText;

    /// <summary>Shows damage in hundredths, to players who want to see numbers.</summary>
    public void ShowDamageText(Vector2 place, double damage)
    {
        if (ShowsDamage) damageTextPool.Take().Show(place, damage);
    }

    public void ShowFloatingText(Vector2 place, string text) => damageTextPool.Take().Show(place, text);

    public void MissEffect(Vector2 place) => ShowFloatingText(place, $"<color=red>{"MISS".Translate()}</color>");

    /// <summary>Sparks and debris, once a frame for each room, however many shots hit it.</summary>
    public void RoomBlast(RoomBattleEntity room, Vector2 place, int frameHit)
    {
        if (lastHits.GetValueOrDefault(room) == frameHit) return;
        lastHits[room] = frameHit;
        RoomDamageEffectController blast = roomDamageEffectPool.Take();
        blast.Box.Position = place;
        blast.ResetEffect(1);
    }

    public void CreateLightFlashOnce(Vector2 place)
    {
        if (!Configuration.Instance.LightingFeatureEnabled) return;
        LightFlashOnce flash = flashLightObjectsPool.Take();
        flash.Box.Position = place;
        flash.StartFadeOut();
    }
}
