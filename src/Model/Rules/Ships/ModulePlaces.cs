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

    /// <summary>None when it does.</summary>
    public static string? Refuse(OvRoom room)
    {
        Lookups game = Lookups.Current.Of(room);
        IReadOnlyCollection<OvResearch> researches = game.ListOf<OvResearch>();
        int places = room.RoomDesign is { Rows: > 1 } design ? RoomWorks.ModulePlaces(design, researches) : 0;
        if (room.ModuleItemIds.Count < places) return null;
        if (researches.ArgumentOf(ResearchDesignType.ModuleCapacity) == 0)
            return game.Translate("You must research {0} before you can use this module.", game.Find<ResearchDesign>(ModuleResearch)?.ResearchName);
        return game.Translate(places < 1 ? "This room doesn't support Modules." : "This room has reached maximum Module capacity.");
    }
}
