using Orvane.Model.Records.Rewards;

namespace Orvane.LocalServer;

/// <summary>
/// What becomes of goods that find no place. Whoever gives something says it, so that nothing goes missing unnoticed:
/// <code>
/// player.ReceiveAll(prizes, Rest.Waits($"{title}: your ship had no place for this."));   // as a rule
/// player.Receive(refund, Rest.Comes);                                                    // was paid for, or theirs before
/// player.ReceiveAll(prizes, Rest.Refused);                                               // can be asked for again
/// player.ReceiveAll(finds, Rest.Left);                                                   // the player was asked whether to lose it
/// player.ReceiveAll(gifts, new Rest((player, left) => letter.Keep(left)));               // stays where it was
/// </code>
/// What no ship can hold, such as supplies for a fleet without a starbase, waits in a letter with each of the first three.
/// </summary>
public sealed class Rest(Action<Player, List<OvResourceGroup>> keep)
{
    /// <summary>It comes aboard however full the ship is.</summary>
    public static Rest Comes { get; } = new(Postpone) { Overfills = true };

    /// <summary>Nothing is given until the player has made some place.</summary>
    public static Rest Refused { get; } = new(static (player, left) =>
    {
        if (left.Exists(player.CanStore))
            throw new Refusal(
                "Your ship has no place for this, so the reward waits for you. Click the full store in the top row for advice.");
        Postpone(player, left);
    });

    /// <summary>It comes as far as the stores go. The game has said so before, to whoever fought for it or asked for it back.</summary>
    public static Rest Lost { get; } = new(static (_, _) => { }) { Overfills = true, IsCut = true };

    /// <summary>Whoever took the rest without a place for this was asked whether they want to lose it.</summary>
    public static Rest Left { get; } = new(static (_, _) => { });

    internal bool Overfills { get; private init; }

    /// <summary>Of what fills a store, only what fits comes aboard.</summary>
    internal bool IsCut { get; private init; }

    /// <summary>It waits in a letter that says this.</summary>
    public static Rest Waits(FormattableString letter) =>
        new((player, left) => Inbox.Pile(player, letter, left));

    internal void Keep(Player player, List<OvResourceGroup> left)
    {
        if (left.Count > 0) keep(player, left);
    }

    private static void Postpone(Player player, List<OvResourceGroup> left) =>
        Inbox.Pile(player, $"There is no place for this yet, so it waits here.", left);
}
