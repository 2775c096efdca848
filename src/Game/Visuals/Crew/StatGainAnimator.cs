/*
 * Shows the icon of the trained stat and starts the motion through the animator's "Play" value.
 * The effect and the removal of the object wait for their own calls, so StartAnimating alone
 * brings neither.
 */
namespace Orvane.Game.Visuals.Crew;

/// <summary>The sign that rises from a crew member who has trained. Its motion calls what comes at its end.</summary>
public sealed class StatGainAnimator : Component
{
    public SceneObject icon = null!;

    /// <summary>
    /// A stat without its own case gets "TrainPoint_Unknown", so a new TrainingStat needs a case
    /// here and a sprite with that key.
    /// </summary>
    public void SetStatGained(Training trainingGained) =>
        icon.SetImageSprite(SpriteManager.GetSpriteByKey(trainingGained.TrainingStat switch
        {
            TrainingStat.Hp => "TrainPoint_HP",
            TrainingStat.Attack => "TrainPoint_ATK",
            TrainingStat.Science => "TrainPoint_SCI",
            TrainingStat.Repair => "TrainPoint_RPR",
            TrainingStat.Stamina => "TrainPoint_STA",
            TrainingStat.Weapon => "TrainPoint_WPN",
            TrainingStat.Pilot => "TrainPoint_PLT",
            TrainingStat.Engine => "TrainPoint_ENG",
            TrainingStat.Ability => "TrainPoint_ABL",
            _ => "TrainPoint_Unknown",
        }));

    public void StartAnimating()
    {
        if (Object.Get<Animator>() is { } animator) animator["Play"] = true;
    }

    /// <summary>
    /// Looks up the effect by its key and places it where the sign is at the moment of the call.
    /// </summary>
    public void PlayStatGainEffectAnimation() => AnimationManager.Instance.CreateAnimationObjectNew(
        AnimationManager.Instance.GetAnimationByKey("GainStatAnimation"), "AnimationObjectNew", Box.WorldPosition, Object, destroy: true);

    public void DestroySelf() => Object.Destroy();
}
