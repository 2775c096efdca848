/*
 * Spends things that fill the boost gauge or shorten the work on a room or a research. Each
 * request gets its stack from Of, which checks number and kind, then changes the wait, and last
 * lets Stock.Use take the pieces and count them for tasks. For rooms and research, Useful first
 * limits the pieces to what the remaining time needs.
 */
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Things that shorten a wait, several at a time. Nobody can waste one on a wait that is over.</summary>
internal static class SpeedUpAnswers
{
    /// <summary>
    /// Here the argument is the item's id; in the other two requests it names the room or the
    /// research, and the item comes separately.
    /// </summary>
    [Serves("/WebApi/UserService/RushBoostGaugeByItem")]
    private static Reply FillGauge(Player player, int argument, int quantity)
    {
        OvMainItem stack = Of(player, argument, quantity, ItemSubType.BoostGauge);
        OvUser user = player.Today;
        int cap = player.World.Setting.BoostGaugeMobile;
        // Tested before anything is saved or used, so a full gauge costs no item.
        if (BoostGauge.Seconds(user, player.Now, cap) >= cap) throw new Refusal("The boost gauge is full.");
        user.BoostAmount = cap;
        user.LastBoostDate = player.Now;
        player.Save(user);
        // One fills it.
        Stock.Use(player, stack);
        return new(player.Get<OvUser>(), stack);
    }

    [Serves("/WebApi/RoomService/SpeedUpRoomConstructionUsingItem")]
    private static Reply HurryRoom(Player player, int argument, int quantity, int itemId)
    {
        OvMainItem stack = Of(player, itemId, quantity, ItemSubType.RoomSpeedUp);
        OvMainRoom room = Site(player, argument);
        // Must be worked out before Hurry, which changes the remaining time it is based on.
        int used = Useful(stack, quantity, Works.Remaining(player, room));
        Hurry(player, room, used * stack.ItemDesign!.EnhancementValue);
        Stock.Use(player, stack, used);
        return new(player.Get<OvUser>(), stack, room);
    }

    [Serves("/WebApi/ResearchService/SpeedUpResearchUsingItem")]
    private static Reply HurryResearch(Player player, int argument, int quantity, int itemId)
    {
        OvMainItem stack = Of(player, itemId, quantity, ItemSubType.ResearchSpeedUp);
        OvResearch research = player.Get<OvResearch>(argument);
        if (research.ResearchState != ResearchState.Researching) throw new Refusal("This research is finished already.");
        int used = Useful(stack, quantity, Works.Remaining(player, research));
        // Holds stacks only if this ended the research.
        OvMainItem[] better = Hurry(player, research, used * stack.ItemDesign!.EnhancementValue);
        Stock.Use(player, stack, used);
        // The spent stack and the stacks that the research brought go out as different record
        // types, which tells them apart in one answer.
        return new([player.Get<OvUser>(), As<OvUsedItem>(stack), .. better.Select(As<OvReturnedItem>), research]);
    }

    /// <summary>A room of the player's that is being built.</summary>
    public static OvMainRoom Site(Player player, int roomId)
    {
        OvMainRoom room = player.Get<OvMainRoom>(roomId);
        return Works.Remaining(player, room) > 0 ? room : throw new Refusal("This room is finished already.");
    }

    /// <summary>The game sees the end of the work by itself.</summary>
    public static void Hurry(Player player, OvMainRoom room, double seconds)
    {
        // Moving the start back brings the end closer: 600 seconds make the work look begun ten
        // minutes earlier. With 0 or less the whole construction time is taken off, which is how a
        // thing without an EnhancementValue finishes a room at once.
        room.ConstructionStartDate =
            room.ConstructionStartDate.AddSeconds(-(seconds > 0 ? seconds : room.UpgradeToRoomDesign?.ConstructionTime ?? 0));
        player.Save(room);
    }

    /// <summary>The stacks that are new or better when the research has ended.</summary>
    public static OvMainItem[] Hurry(Player player, OvResearch research, double seconds)
    {
        research.Hurry(seconds);
        player.Save(research);
        // Finish may only run once no time remains; until then the result is empty.
        return Works.Remaining(player, research) > 0 ? [] : ResearchAnswers.Finish(player, research);
    }

    private static OvMainItem Of(Player player, int itemId, int quantity, ItemSubType kind)
    {
        OvMainItem stack = Stock.Free(player, itemId, quantity);
        return stack.ItemDesign?.ItemSubType == kind ? stack : throw new Refusal("This can't be used like that.");
    }

    /// <summary>
    /// Rounds up, so that the last piece may overshoot: 3500 seconds left and 1000 a piece need 4,
    /// but only 3 are used if 3 were offered. Without a value above 0, one piece does it all.
    /// </summary>
    private static int Useful(OvMainItem stack, int quantity, double seconds) =>
        stack.ItemDesign!.EnhancementValue is > 0 and var each ? Math.Clamp((int)Math.Ceiling(seconds / each), 1, quantity) : 1;

    /// <summary>
    /// Copies the stack into a new record of the wanted type.
    /// </summary>
    private static T As<T>(OvMainItem stack) where T : OvItem, new()
    {
        T told = new();
        told.CopyFrom(stack);
        return told;
    }
}
