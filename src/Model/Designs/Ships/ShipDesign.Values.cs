using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Designs.Ships;

public sealed partial class ShipDesign
{
    private Parsed<List<OvRequirementSet>> requirements = new("");
    private Parsed<OvResourceGroup[]> unlockCost = new(""), upgradeCost = new("");
    private Link<ShipDesign> required;
    private Link<SpriteDesign> exterior, interior, logo, mini, roomFrame, lift, leftDoor, rightDoor, thrust;
    private int[,]? cells;

    /// <summary>The hull that becomes this one.</summary>
    public ShipDesign? RequiredShipDesign => required.Get(RequiredShipDesignId);

    public SpriteDesign? ExteriorSprite => exterior.Get(ExteriorSpriteId);
    public SpriteDesign? InteriorSprite => interior.Get(InteriorSpriteId);
    public SpriteDesign? LogoSprite => logo.Get(LogoSpriteId);
    public SpriteDesign? MiniShipSprite => mini.Get(MiniShipSpriteId);
    public SpriteDesign? RoomFrameSprite => roomFrame.Get(RoomFrameSpriteId);
    public SpriteDesign? LiftSprite => lift.Get(LiftSpriteId);
    public SpriteDesign? DoorFrameLeftSprite => leftDoor.Get(DoorFrameLeftSpriteId);
    public SpriteDesign? DoorFrameRightSprite => rightDoor.Get(DoorFrameRightSpriteId);
    public SpriteDesign? ThrustParticleSprite => thrust.Get(ThrustParticleSpriteId);

    /// <summary>In hundredths, as are all hull points but those on the wire.</summary>
    public double Hp => ServerHp * 100;

    /// <summary>At the fleet's starbase, each place for equipment holds a hundred supplies.</summary>
    public int SupplyCapacity => EquipmentCapacity * 100;

    public OvResourceGroup[] UnlockCost => unlockCost.Get(OvResourceGroup.ParseAll);
    public OvResourceGroup[] UpgradeCost => upgradeCost.Get(OvResourceGroup.ParseAll);

    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);

    /// <summary>The grid type of each cell by column and row; 0 where the hull has none, or where the mask can't be read.</summary>
    public int[,] Cells => cells ??= ReadMask();

    public int TotalType1Grids => Count(1);
    public int TotalType2Grids => Count(2);

    private int Count(int gridType) => Cells.Cast<int>().Count(cell => cell == gridType);

    private int[,] ReadMask()
    {
        int[,] read = new int[Columns, Rows];
        int unreadable = 0;
        for (int i = 0; i < Rows * Columns; i++)
        {
            if (i < Mask.Length && char.IsAsciiDigit(Mask[i])) read[i % Columns, i / Columns] = Mask[i] - '0';
            else unreadable++;
        }
        if (unreadable > 0)
            Lookups.Current.Warn($"The mask of ship design {ShipDesignId} says nothing of {unreadable} cells: the hull has none there.");
        return read;
    }
}
