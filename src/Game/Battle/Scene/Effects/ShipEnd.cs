using System.Collections;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>
/// The end of a ship in a battle: it bursts room by room and sinks out of the picture, or it shakes itself free and is gone.
/// </summary>
public sealed class ShipEnd : Component
{
    private const float BurstSeconds = 10, BurstInterval = 0.3f, DarkSeconds = 2.5f, Pull = 60, ShakeSeconds = 0.3f, Shake = 10,
        GrowSeconds = 0.5f, Growth = 1.1f, LastSeconds = 1.1f;
    private const int Shakes = 4, MostBlinks = 19;

    private static readonly Color burnt = new(0.35f, 0.25f, 0.3f);

    private ShipBattleEntity ship = null!;

    /// <summary>In units a second. It begins to sink at once, and ever faster.</summary>
    private float sinkingSpeed = Pull;

    private bool isSinking;

    public static void Sink(ShipBattleEntity ship) => Of(ship).Burst();

    /// <summary>A ship that doesn't get away is lost.</summary>
    public static void Flee(ShipBattleEntity ship, bool succeeds)
    {
        ShipEnd end = Of(ship);
        end.Run(end.TryToLeave(succeeds));
    }

    protected override void Update()
    {
        if (!isSinking) return;
        sinkingSpeed += Pull * Stage.Clock.Delta;
        Box.WorldPosition -= new Vector2(0, sinkingSpeed * Stage.Clock.Delta);
    }

    private static ShipEnd Of(ShipBattleEntity ship)
    {
        ShipEnd end = ship.Object!.Add<ShipEnd>();
        end.ship = ship;
        return end;
    }

    private void Burst()
    {
        Stage.Tweens.StopAll(Object);
        isSinking = true;
        SoundManager.Instance.PlaySoundAt("battle/ship-end", Box.WorldPosition);
        Stage.Tweens.Change(Object, DarkSeconds, share => Object.Tint = Color.Mix(Color.White, burnt, share));
        Run(Explode());
    }

    private IEnumerator Explode()
    {
        Vector2 start = Box.WorldPosition;
        Grid[] hull = [.. ship.gridMap!.grid.Cast<Grid>().Where(static cell => cell.IsActive)];
        for (float left = BurstSeconds; left > 0; left -= BurstInterval)
        {
            Vector2 cell = hull[Random.Shared.Next(hull.Length)].LocalPosition.ConvertToVector2();
            Vector2 within = new Vector2(Random.Shared.NextSingle() - 0.5f, Random.Shared.NextSingle() - 0.5f) * (float)Grid.GRID_WIDTH;
            BattleEffectsController.Instance?.Play(AnimationManager.Instance.GetAnimationByKey("ShipDestroy"),
                SceneBattleView.PlaceOf(ship) + cell + within + Box.WorldPosition - start, Color.White);
            yield return Yielders.Get(BurstInterval);
        }
    }

    private IEnumerator TryToLeave(bool succeeds)
    {
        Vector2 home = Box.WorldPosition;
        // It holds until the ship has failed.
        SceneObject shield = ship.Figure!.shipShield!;
        shield.Active = ship.Shield > 0;
        for (int i = 0; i < Shakes; i++)
        {
            foreach (float move in new[] { -Shake, 0 })
            {
                Object.MoveInWorld(home + new Vector2(move, 0), ShakeSeconds).With(Ease.InOut);
                yield return Yielders.Get(ShakeSeconds);
            }
        }
        if (!succeeds)
        {
            shield.Active = false;
            foreach (RoomEntity room in ship.roomEntities)
                room.Figure?.AnimateBlink(Random.Shared.Next(MostBlinks + 1), Random.Shared.NextSingle() * 2);
            yield return Yielders.Get(LastSeconds);
            Burst();
            yield break;
        }
        Object.Grow(Box.Scale * Growth, GrowSeconds);
        yield return Yielders.Get(GrowSeconds);
        SoundManager.Instance.PlaySound("ionCannon4.ogg");
        BattleEffectsController.Instance?.Play(AnimationManager.Instance.GetAnimationByKey("TeleportAnimationSent"),
            SceneBattleView.PlaceOf(ship), Color.White, ship.Height);
        Object.Active = false;
    }
}
