using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>Whether another module finds room, in words for the player.</summary>
public static class ModulePlaces
{
    /// <summary>The first research that lets rooms have modules.</summary>
    private const int ModuleResearch = 97;

    /// <summary>How many modules a room can hold.</summary>
    public static int In(OvRoom room) =>
        RoomWorks.ModulePlaces(room.RoomDesign!, Lookups.Current.Of(room).ListOf<OvResearch>());

    /// <summary>Null when another module fits.</summary>
    public static string? Refuse(OvRoom room)
    {
        Lookups game = Lookups.Current.Of(room);
        int places = In(room);
        if (room.ModuleItemIds.Count < places) return null;
        if (game.ListOf<OvResearch>().ArgumentOf(ResearchDesignType.ModuleCapacity) == 0)
            return game.Translate("You must research {0} before you can use this module.",
                game.Find<ResearchDesign>(ModuleResearch)?.ResearchName);
        return game.Translate(places < 1 ? "This room doesn't support Modules." : "This room has reached maximum Module capacity.");
    }

    /// <summary>Low rooms have none to hang modules on. Only the league's ships have modules there, too.</summary>
    public static bool HasCeiling(OvRoom room) => room.RoomDesign is { Rows: > 1 };
}
