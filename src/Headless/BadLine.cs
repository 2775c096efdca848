using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;

namespace Orvane.Headless;

/// <summary>Loses some of the notices that a game is told, tells others twice, and changes their order.</summary>
public static class BadLine
{
    public static void Give(Bench game, Random dice) => game.Do(() =>
    {
        // It hears them first.
        _ = MessageManager.Instance;
        PusherManager line = PusherManager.Instance;
        Action<PusherMessageObject> hear = line.eventReceivedDelegate!;
        List<PusherMessageObject> late = [];
        line.eventReceivedDelegate = notice =>
        {
            late.Add(notice);
            if (dice.Next(3) == 0) return;
            PusherMessageObject[] told = [.. late.SelectMany(one => Enumerable.Repeat(one, dice.Next(3))).OrderBy(_ => dice.Next())];
            late.Clear();
            foreach (PusherMessageObject one in told) hear(one);
        };
    });
}
