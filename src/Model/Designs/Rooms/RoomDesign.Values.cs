using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class RoomDesign
{
    private Parsed<OvResourceGroup[]> refillCost = new("");
    private Link<MissileDesign> missile;
    private Link<CraftDesign> craft;

    public MissileDesign? MissileDesign => missile.Get(MissileDesignId);
    public CraftDesign? CraftDesign => craft.Get(CraftDesignId);

    /// <summary>In hundredths, as are all hit points of rooms.</summary>
    public int MaxSystemPower => ServerMaxSystemPower * 100;

    public int MaxPowerGenerated => ServerMaxPowerGenerated * 100;

    /// <summary>For one charge. A room without it needs none.</summary>
    public OvResourceGroup[] RefillCost => refillCost.Get(text => OvResourceGroup.ParseRewardStrings(text));
}
