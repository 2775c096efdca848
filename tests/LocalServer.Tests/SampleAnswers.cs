using System.ComponentModel.DataAnnotations;
using Orvane.LocalServer;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Shared.Apis.Messages;
using Orvane.Model.Shared.Enums;
using Orvane.ServerTests.Serving;

namespace Orvane.ServerTests;

/// <summary>Answers that only <see cref="ServingTests"/> ask for: each does one thing that the mechanism must bear.</summary>
internal static class SampleAnswers
{
    public static readonly TaskCompletionSource<int> Judging = new();

    [Serves("/Sample/Add2", Anonymous = true)]
    private static Reply Add(int first, long second, int? third, string text = "none") =>
        new Reply().With("sum", first + second + (third ?? 0)).With("text", text);

    [Serves("/Sample/Choose", Anonymous = true)]
    private static Reply Choose(ItemType type, DateTimeOffset date, bool isNew) =>
        new Reply().With("choice", $"{type} {date:s} {isNew}");

    [Serves("/Sample/Take", Anonymous = true)]
    private static Reply Take(World world, Goods? goods, int[]? ids, float number, DateTime date, [MaxLength(3)] string text = "") =>
        new Reply()
        .With("taken",
            $"{string.Join('+', goods?.Select(entry => entry.quantity) ?? [])} {string.Join('+', ids ?? [])} {number} {text}".Trim())
        .With("age", (long)(world.CurrentTime - date).TotalSeconds);

    [Serves("/Sample/Time", Anonymous = true)]
    private static Reply Time(World world) => new Reply().With("time", $"{world.CurrentTime:s}");

    [Serves("/Sample/Buy")]
    private static Reply Buy(Player player, int quantity)
    {
        OvItem item = player.Save(new OvMainItem { ItemDesignId = 3, Quantity = quantity });
        if (quantity > 100) throw new Refusal("Not enough minerals.", ErrorCode.PurchaseNotMetRequirement);
        return quantity < 0 ? throw new InvalidOperationException($"Secret {quantity}") : new Reply(item);
    }

    /// <summary>Takes a little of one stack for each of two new ones: all of it happens, or nothing.</summary>
    [Serves("/Sample/Share")]
    private static Reply Share(Player player)
    {
        OvMainItem stack = player.All<OvMainItem>().Find(item => item.ItemDesignId == 2)
            ?? new() { ItemDesignId = 2, Quantity = int.MaxValue };
        OvMainItem first = player.Save(new OvMainItem { ItemDesignId = 3, Quantity = 1 });
        stack.Quantity -= 2;
        player.Save(stack);
        return new(first, player.Save(new OvMainItem { ItemDesignId = 3, Quantity = 1 }));
    }

    /// <summary>Works until a test lets it go on.</summary>
    [Serves("/Sample/Judge")]
    private static Reply Judge(Player player, int itemId)
    {
        OvItem item = player.Get<OvMainItem>(itemId);
        player.Save(new OvMainItem { ItemDesignId = 3, Quantity = 1 });
        return player.Later(() => Judging.Task.Result * item.Quantity, (player, result) =>
        {
            OvMainItem now = player.Get<OvMainItem>(itemId);
            now.Quantity += result;
            return new(player.Save(now));
        });
    }

    [Serves("/Sample/Use")]
    private static Reply Use(Player player, int itemId) => new(player.Get<OvItem>(itemId));

    [Serves("/Sample/Forget")]
    private static Reply Forget(Player player, int itemId)
    {
        player.Get<OvItem>(itemId).Quantity++;
        return new Reply();
    }

    [Serves("/Sample/Finish")]
    private static Reply Finish(Player player)
    {
        player.Save(new OvTask { TaskDesignId = 12, UserId = player.Id });
        return new Reply(player.Save(new OvMainItem { ItemDesignId = 3, Quantity = 1 }));
    }

    [Serves("/Sample/Visit")]
    private static Reply Visit(Player player, int userId) => new Reply().With("visited", userId);

    [Serves("/Sample/Rename", Checksum = "name clientDateTime accessToken key")]
    private static Reply Rename(Player player, string name) => new Reply().With("name", name);

    [Serves("/php/sample/dice.php")]
    private static object Throw(Player player, SendMessageRequestApi body) =>
        body.Message == "" ? throw new Refusal("Say something.") : new { Code = 1, Msg = $"{body.Message} {player.Id > 0}" };
}
