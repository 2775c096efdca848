using System.Collections;
using System.Collections.Frozen;
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Home.Scene.Sky;

/// <summary>What is heard aboard when nobody does anything: engines without end, and now and then a room that works in view.</summary>
public sealed class ShipNoises : Component
{
    private const float EngineVolume = 0.3f, RoomVolume = 0.6f;
    private const int LeastPause = 6, MorePause = 900; // in seconds, and in hundredths of them

    private static readonly FrozenDictionary<RoomType, string> noises = new Dictionary<RoomType, string>
    {
        [RoomType.Android] = "ship/weld",
        [RoomType.AntiCraft] = "battle/reload",
        [RoomType.Bridge] = "interface/beep",
        [RoomType.Cannon] = "battle/reload",
        [RoomType.Carrier] = "ship/repair",
        [RoomType.Command] = "interface/beep",
        [RoomType.Corridor] = "ship/door",
        [RoomType.Gas] = "ship/gas",
        [RoomType.Laser] = "battle/arm",
        [RoomType.Lift] = "ship/door",
        [RoomType.Medical] = "crew/heal",
        [RoomType.Mineral] = "ship/drill",
        [RoomType.Missile] = "battle/reload",
        [RoomType.Printer] = "ship/weld",
        [RoomType.Radar] = "battle/radar",
        [RoomType.Reactor] = "battle/hum",
        [RoomType.Recycling] = "ship/mixer",
        [RoomType.Research] = "ship/laboratory",
        [RoomType.Shield] = "battle/hum",
        [RoomType.Storage] = "ship/door",
        [RoomType.Supply] = "ship/supplies",
        [RoomType.Teleport] = "battle/hum",
    }.ToFrozenDictionary();

    private MainSceneController Home => Object.Get<MainSceneController>()!;

    /// <summary>The ship has arrived, and the player isn't at the map.</summary>
    private bool IsHeard => Home is { gameReady: true, currentMainSceneState: MainSceneController.MainSceneState.Default };

    protected override void Start()
    {
        AudioSource engine = Object.Add<AudioSource>();
        engine.Clip = Stage.Sounds.Find("ship/engine");
        engine.Loops = true;
        engine.Volume = 0;
        engine.Play();
        Follow(() => IsHeard ? SoundManager.Instance.SoundVolume : 0, volume => engine.Volume = volume * EngineVolume);
        Run(WorkInRooms());
    }

    private IEnumerator WorkInRooms()
    {
        while (true)
        {
            yield return Yielders.Get(LeastPause);
            yield return Yielders.GetRandomFloat(0, MorePause);
            if (!IsHeard || Home.playerShipEntity is not { } ship) continue;
            int working = 0;
            (string Noise, Vector2 Place) heard = ("", default);
            foreach (RoomEntity room in ship.roomEntities)
            {
                if (noises.GetValueOrDefault(room.RoomDesign?.RoomType ?? RoomType.None) is not { } noise
                    || room.Object is not { IsShown: true } picture || !IsInView(picture)) continue;
                // The last of n is taken with a chance of 1 in n: so all have the same.
                if (Random.Shared.Next(++working) == 0) heard = (noise, picture.Box.WorldPosition);
            }
            if (working > 0) SoundManager.Instance.PlaySoundAt(heard.Noise, heard.Place, RoomVolume);
        }
    }

    private bool IsInView(SceneObject picture)
    {
        if (Stage.FindView(picture) is not { } view) return false;
        Vector2 pixel = view.ToScreen(picture.Box.WorldPosition, picture.Box.WorldDepth);
        return pixel.X >= 0 && pixel.X <= Stage.Screen.Width && pixel.Y >= 0 && pixel.Y <= Stage.Screen.Height;
    }
}
