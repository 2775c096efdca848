/*
 * Takes questions about surplus, requests for free objects and orders to reset or remove them, and
 * passes each on in a single call to Pending, without touching the EffectPool fields. The pictures
 * that Play, Show, ShowDamageText and RoomBlast display come from those fields through Take, so a
 * change here doesn't alter what they reuse.
 */
namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>
/// Pictures that are used again. None is handed out where nobody looks. Who gives one back asks whether too many wait, and
/// then removes it.
/// </summary>
public sealed partial class BattleEffectsController
{
    /// <summary>So many of a kind may wait.</summary>
    public const int MEMORY_POOL_SURPLUS_THRESHOLD = 5;

    /// <summary>
    /// Counting against the threshold happens in EffectPool.Trim, which spares objects in use and
    /// the first five free ones: of 8 free it destroys 3.
    /// </summary>
    public bool HasMissilePoolReachThreshold => Pending.Noted(false);
    public bool HasCraftPoolReachThreshold => Pending.Noted(false);
    public bool HasAnimationSpacePoolReachThreshold => Pending.Noted(false);
    public bool HasAnimationCanvasPoolReachThreshold => Pending.Noted(false);
    public bool HasFlashLightPoolReachThreshold => Pending.Noted(false);
    public bool HasRoomDamageEffectPoolCanvasReachThreshold => Pending.Noted(false);

    /// <summary>
    /// Null is a permitted result here, so whoever asks needs a way to go on without an object.
    /// </summary>
    public SceneObject? GetAvailableEffect(OvAnimation animation) => Pending.Noted<SceneObject?>(null);
    public SceneObject? GetAvailableLaserBeam(OvAnimation animation) => Pending.Noted<SceneObject?>(null);
    public SceneObject? GetAvailableLaserExplosion(OvAnimation animation) => Pending.Noted<SceneObject?>(null);
    public SceneObject? GetAvailableAnimationSpaceSceneObject() => Pending.Noted<SceneObject?>(null);
    public SceneObject? GetAvailableAnimationCanvasSceneObject() => Pending.Noted<SceneObject?>(null);

    public void ResetEffectEntity(EffectEntity effect) => Pending.Note();
    public void ResetLaserBeamEffect(EffectEntity effect) => Pending.Note();
    public void ResetLaserExplosionEffect(EffectEntity effect) => Pending.Note();

    public void RemoveMissileFromPool(SceneObject obj) => Pending.Note();
    public void RemoveCraftFromPool(SceneObject obj) => Pending.Note();
    public void RemoveAnimationSpaceObjectFromPool(SceneObject obj) => Pending.Note();
    public void RemoveAnimationCanvasObjectFromPool(SceneObject obj) => Pending.Note();
    public void RemoveFlashLightFromPool(SceneObject obj) => Pending.Note();
    public void RemoveRoomDamageEffectFromPool(SceneObject obj) => Pending.Note();
}
