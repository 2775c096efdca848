using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What has ended in the meantime ends when somebody next asks.</summary>
public sealed partial class World
{
    /// <summary>Ships go on while nobody asks for them. Each is looked after once an answer, before it is seen.</summary>
    internal void CatchUp(Player player, Type kind)
    {
        if (kind == typeof(OvSystemMarker) && seen.Add(player))
        {
            using Player.Scope sky = player.Rules();
            Sky.CatchUp(player);
            return;
        }
        if (IsRegional && (kind == typeof(LiveStand) || kind == typeof(Sphere)) && settled.Add(player.Id))
        {
            LiveEnds.Settle(Player(player.Id));
            return;
        }
        if (!kind.IsAssignableTo(typeof(OvRoom)) && !kind.IsAssignableTo(typeof(OvItem)) && kind != typeof(OvShip)
            && kind != typeof(OvResearch)) return;
        if (!caughtUp.Add(player)) return;
        using Player.Scope rules = player.Rules();
        bool wasCatchingUp = isCatchingUp;
        isCatchingUp = true;
        int made = Works.CatchUp(player);
        isCatchingUp = wasCatchingUp;
        if (made > 0) TaskBook.Count(player, ObjectiveType.CraftItemCount, made);
        // Who leaves is told of: nothing aboard says so.
        LoanAnswers.SeeOff(player);
    }
}
