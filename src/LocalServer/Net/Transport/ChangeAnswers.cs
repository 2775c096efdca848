using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Requests;

namespace Orvane.LocalServer;

/// <summary>What has changed while a game couldn't hear of it.</summary>
internal static class ChangeAnswers
{
    private const int Page = 300;

    /// <summary>
    /// The records as they are now, in the order of their last changes. Long lists come in pages: "until" is how far this one goes.
    /// </summary>
    /// <param name="known">
    /// The last number that the game has heard of. When it is news to the server, that was restored from a copy, and nothing that the game
    /// has counts any more.
    /// </param>
    [Serves("/UserService/ListChanges")]
    private static Reply List(Player player, World world, int since, int known)
    {
        // What has come to an end by itself is booked first.
        player.All<OvShip>();
        ChangeSpan now = world.ChangesFor(player);
        if (known > now.Until) return new Reply().With("isRestored", true);
        (string records, int until) = world.ChangesOf(player, since, Page);
        return Reply.Ready(NeighborNames.Tell(world,
            $"""<ListChanges {ChangeSpan.Name}="{now}" until="{until}">{records}</ListChanges>"""));
    }
}
