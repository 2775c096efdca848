using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Orders for rooms and crew that new captains can have at once. They are those of the books that others have to find.</summary>
internal static class BeginnerAnswers
{
    [Serves("/WebApi/CreateUserAndAI/GetBeginnerAI")]
    private static object List(Player player) => new
    {
        BeginnerAIList = Books(player.World).Select((book, index) => new
        {
            BeginnerAIId = book.ItemDesignId,
            RootRoomDesignId = book.RoomDesignId,
            book.ItemDesignId,
            Name = book.ItemDesignName,
            SortIndex = index,
            TargetType = book.RoomDesignId == 0 ? 1 : 0,
            Lv = 1,
            Description = book.ItemDesignDescription,
        }),
        Records = Array.Empty<object>(),
        errorCode = 0,
        errorMessage = "",
    };

    /// <summary>The argument is the id of the room or the crew member, whose last orders are gone then.</summary>
    [Serves("/WebApi/CreateUserAndAI/UseBeginnerAI", Root = "ActivateItem")]
    private static Reply Use(Player player, int argument, int beginnerAIId)
    {
        ItemDesign book = Books(player.World).FirstOrDefault(book => book.ItemDesignId == beginnerAIId) ?? throw new Refusal(World.Missing);
        return Write(player, book, argument).With("success", true);
    }

    /// <summary>The lines of a book take the place of the orders of a room or a crew member.</summary>
    public static Reply Write(Player player, ItemDesign book, int argument)
    {
        ItemDesignAction[] lines = [.. player.World.Tables.All<ItemDesignAction>().Where(line => line.ItemDesignId == book.ItemDesignId).OrderBy(line => line.ItemDesignActionIndex)];
        Reply reply = new();
        if (book.RoomDesignId == 0)
        {
            OvMainCharacter member = player.Get<OvMainCharacter>(argument);
            member.CharacterActions.Clear();
            foreach (ItemDesignAction line in lines)
                member.CharacterActions.Add(new() { CharacterId = argument, CharacterActionIndex = line.ItemDesignActionIndex, ConditionTypeId = line.ConditionTypeId, ActionTypeId = line.ActionTypeId });
            return reply.With("CharacterActions", player.Save(member).CharacterActions);
        }
        OvMainRoom room = player.Get<OvMainRoom>(argument);
        if (room.RoomDesign?.RootRoomDesignId != book.RoomDesignId) throw new Refusal("These orders are for another room.");
        room.RoomActions.Clear();
        foreach (ItemDesignAction line in lines)
            room.RoomActions.Add(new() { RoomId = argument, RoomActionIndex = line.ItemDesignActionIndex, ConditionTypeId = line.ConditionTypeId, ActionTypeId = line.ActionTypeId });
        return reply.With("RoomActions", player.Save(room).RoomActions);
    }

    private static IEnumerable<ItemDesign> Books(World world) => world.Tables.All<ItemDesign>().Where(design => design.ItemSubType == ItemSubType.AIBook);
}
