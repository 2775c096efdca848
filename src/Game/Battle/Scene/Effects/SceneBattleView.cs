using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Model.Shared;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>
/// Shows and sounds what happens at one moment of a battle, in a layer before both ships whose units are the battle's. It reads the
/// battle and changes nothing in it.
/// </summary>
public sealed partial class SceneBattleView : BattleView
{
    /// <summary>The station's place, behind and above the ship that it guards.</summary>
    private static readonly Vector2 stationsPlace = new(260, 210);

    private readonly SceneObject frontLayer;
    private readonly BattleEffectsController effects;
    private readonly Dictionary<GameEntity, Flight> flights = [];

    /// <summary>The last room that broke since the last picture.</summary>
    private RoomBattleEntity? broken;

    public SceneBattleView(SceneObject frontLayer)
    {
        this.frontLayer = frontLayer;
        effects = new(frontLayer);
        effects.InitMemoryPoolingNew();
        BattleController.Instance?.CurrentBattleEffectsController = effects;
    }

    /// <summary>The middle of an entity, in the layer's units.</summary>
    public static Vector2 PlaceOf(GameEntity entity) => entity switch
    {
        ModuleEntity { roomEntity: { } room } module => PlaceOf(room) + (module.Figure?.Box.Position ?? default),
        StationEntity { shipEntity: { } guarded } => PlaceOf(guarded) + stationsPlace,
        StationMissileEntity { stationEntity: { } station } missile =>
            Vector2.Lerp(PlaceOf(station), missile.TargetLocation.ConvertToVector2(), missile.Progress),
        // Boarders are aboard the other ship.
        CharacterBattleEntity { currentShip: { } ship } member =>
            (ship.Position + member.LocalPosition).ConvertToVector2() + new Vector2(member.Figure?.Aside ?? 0, 0),
        CharacterEntity { shipEntity: { } ship } member => (ship.Position + member.LocalPosition).ConvertToVector2(),
        _ => entity.PositionInWorld.ConvertToVector2(),
    };

    /// <summary>Moves what flies: call it once a picture. The part of the battle frame that has passed is from 0 to 1.</summary>
    public void Refresh(double partOfFrame)
    {
        foreach (Flight flight in flights.Values) flight.Refresh((float)partOfFrame);
        EndVolleys();
        effects.Trim();
        ExplainDamage();
    }

    /// <summary>The battle is decided: what still flew would hang in space.</summary>
    public void EndFlights()
    {
        foreach (Flight flight in flights.Values) flight.End();
        flights.Clear();
    }

    public override void Sound(string name, GameEntity at) => Sound(name, at, 1);
    public override void Sound(int fileId, GameEntity at) => Sound(fileId, at, 1);

    public override void Play(string animationKey, GameEntity at) => Play(Animation(animationKey), at);

    public override void Play(OvAnimation? animation, GameEntity at)
    {
        if (IsSeen(at)) effects.Play(animation, PlaceOf(at), Color.White);
    }

    private void Sound(string name, GameEntity at, float volume)
    {
        if (IsSeen(at)) SoundManager.Instance.PlaySoundAt(name, frontLayer.Box.WorldPosition + PlaceOf(at), volume);
    }

    private void Sound(int fileId, GameEntity at, float volume)
    {
        if (fileId > 0 && IsSeen(at))
            SoundManager.Instance.PlaySoundAt(fileId, frontLayer.Box.WorldPosition + PlaceOf(at), volume);
    }

    /// <summary>While the battle catches up, nobody looks.</summary>
    private static bool IsSeen(GameEntity entity) => !entity.Battle.frameSkipping;

    private static OvAnimation Animation(string key) => AnimationManager.Instance.GetAnimationByKey(key);

    private static Color ColorOf(RgbaColor? color) => color is { } tint ? new(tint.R, tint.G, tint.B, tint.A) : Color.White;
}
