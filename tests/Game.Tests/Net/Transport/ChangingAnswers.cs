using Orvane.LocalServer;
using Reply = Orvane.LocalServer.Reply;

namespace Orvane.Game.Tests.Net.Transport;

/// <summary>An answer that changes something of each subject, and says nothing of it.</summary>
internal static class ChangingAnswers
{
    private static readonly Action<LocalServer.Player>[] others =
    [
        static own => own.Delete(own.All<OvMainItem>().Last(static item => item.Quantity > 0)),
        static own => own.Delete(own.All<OvMainRoom>().Last(static room => !room.IsPlaced)),
        static own => own.All<OvMainRoom>().ForEach(room =>
        {
            room.ModuleItemIdsString = "";
            own.Save(room);
        }),
        static own => own.All<OvMainCharacter>().ForEach(member =>
        {
            member.EquippedItemIds = [];
            own.Save(member);
        }),
        static own => own.Change(static user => user.UserSeason?.Points += 3),
        static own => Inbox.Tell(own, $"Tea is ready."),
    ];

    /// <summary>So many ridudiv a time.</summary>
    public const int Earned = 3;

    public static int Subjects => Fate.Blows + others.Length;

    [Serves("/Test/Change")]
    private static Reply Change(LocalServer.Player player, int subject)
    {
        if (subject < Fate.Blows) Fate.Strike(player, new(subject), subject);
        else others[subject - Fate.Blows](player);
        return new();
    }

    [Serves("/Test/Earn")]
    private static Reply Earn(LocalServer.Player player)
    {
        player.Change(static user => user.Credits += Earned);
        return new();
    }

    [Serves("/Test/EarnInJson")]
    private static object EarnInJson(LocalServer.Player player)
    {
        Earn(player);
        return new { Code = 1 };
    }
}
