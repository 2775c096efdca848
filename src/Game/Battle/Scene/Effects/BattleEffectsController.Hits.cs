namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Hits, misses and numbers. They change nothing in the battle, and places are the battle's.</summary>
public sealed partial class BattleEffectsController
{
    /// <summary>In hundredths.</summary>
    public void ShowDamageText(Vector2Double worldPos, double damage) => Pending.Note();

    public void ShowFloatingText(Vector2Double worldPos, string textString) => Pending.Note();

    public void RoomBlast(MissileEntity missile, int frameHit) => Pending.Note();
    public void RoomBlast(StationMissileEntity missile, int frameHit) => Pending.Note();
    public void MissEffect(MissileEntity missile) => Pending.Note();
    public void CreateMissText(SceneObject? target) => Pending.Note();
    public void CreateLightFlashOnce(Vector2Double position) => Pending.Note();
}
