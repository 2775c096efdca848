using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Which activities there are, in the bits in which games read it. Only the regional edition has any.</summary>
internal static class LiveSwitches
{
    public static int Kinds(World world) => Of(world).Select(static live => live.Kind).Distinct().Sum(static kind => 1 << (int)kind - 1);

    public static object Activities(World world)
    {
        ILookup<ChinaActivityType, LiveEvent> kinds = Of(world).ToLookup(static live => live.Kind);
        return new
        {
            RiduDivStore = Bits(ChinaActivityType.RiduDivStore),
            RiduDivStore_Name = Title(ChinaActivityType.RiduDivStore),
            Theme = Bits(ChinaActivityType.Theme),
            Theme_Name = Title(ChinaActivityType.Theme),
            DysonSphere = Bits(ChinaActivityType.DysonSphere),
            DysonSphere_Name = Title(ChinaActivityType.DysonSphere),
            PurchasePanel = Bits(ChinaActivityType.PurchasePanel),
            purchasePanel_Name = Title(ChinaActivityType.PurchasePanel),
            Reg7 = Bits(ChinaActivityType.NovicePanel),
            Reg7_Name = Title(ChinaActivityType.NovicePanel),
        };

        int Bits(ChinaActivityType kind) => kinds[kind].Sum(static live => 1 << live.LiveEventId % 1000 - 1);

        string Title(ChinaActivityType kind) => world.Say(kinds[kind].Select(static live => live.ButtonTitle).FirstOrDefault(""));
    }

    private static IEnumerable<LiveEvent> Of(World world) => world.IsRegional ? world.Tables.All<LiveEvent>() : [];
}
