using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Records.Ship;

/// <summary>A ship's outline. Its rooms, crew and items come with <see cref="OvMainShip"/> and <see cref="OvBattleShip"/>.</summary>
public partial class OvShip : OvObject, IStarTraveler
{
    private double? convertedHp, initialHp;

    [Wire] public int ShipId { get; set; }
    [Wire] public int ShipDesignId { get; set; }
    [Wire] public string ShipName { get; set; } = "";
    [Wire] public int UserId { get; set; }
    [Wire] public int AllianceId { get; set; }
    [Wire] public string AllianceName { get; set; } = "";
    [Wire] public int AllianceSpriteId { get; set; }
    [Wire] public int OriginalRaceId { get; set; }
    [Wire] public int PowerScore { get; set; }
    [Wire] public int StandardCharacterDraws { get; set; }
    [Wire] public int UniqueCharacterDraws { get; set; }

    /// <summary>Whole hull points at <see cref="UpdateDate"/>; repair counts from there.</summary>
    [Wire] public double Hp { get; set; }

    [Wire(Date = Origin)] public DateTime UpdateDate { get; set; }
    [Wire] public double Shield { get; set; }
    [Wire] public ShipStatus ShipStatus { get; set; }
    [Wire(Date = Origin)] public DateTime StatusStartDate { get; set; }
    [Wire(Date = Origin)] public DateTime ImmunityDate { get; set; }
    [Wire] public int UpgradeShipDesignId { get; set; }
    [Wire(Date = Origin)] public DateTime UpgradeStartDate { get; set; }

    [Wire] public float BrightnessValue { get; set; }
    [Wire] public float SaturationValue { get; set; }
    [Wire] public float HueValue { get; set; }
    [Wire] public float SkinOpacityValue { get; set; }
    [Wire] public int SkinItemDesignId { get; set; }

    [Wire]
    public string StickerString { get => OvSticker.Format(UsedStickers); set => UsedStickers = OvSticker.Parse(value); }

    /// <summary>The stickers from the back to the front.</summary>
    public List<OvSticker> UsedStickers { get; set; } = [];

    [Wire] public double TopLeftX { get; set; }
    [Wire] public double TopLeftY { get; set; }
    [Wire] public double CenterX { get; set; }
    [Wire] public double CenterY { get; set; }

    /// <summary>Where the current journey began.</summary>
    [Wire] public int OriginStarSystemId { get; set; }

    /// <summary>The journey's first hop.</summary>
    [Wire] public int OriginNextStarSystemId { get; set; }

    /// <summary>Where the journey ends; the ship's own system when it doesn't travel.</summary>
    [Wire("StarSystemId")] public int DestinationStarSystemId { get; set; }

    /// <summary>The start of the hop that is being flown.</summary>
    [Wire] public int FromStarSystemId { get; set; }

    /// <summary>The end of the hop that is being flown.</summary>
    [Wire] public int NextStarSystemId { get; set; }

    /// <summary>The arrival at the destination. Setting it also sets <see cref="NextStarSystemArrivalDate"/>.</summary>
    [Wire("StarSystemArrivalDate", Date = Origin)]
    public DateTime OriginalStarSystemArrivalDate { get; set => field = NextStarSystemArrivalDate = value; }

    public DateTime NextStarSystemArrivalDate { get; set; }

    [WireList("Lifts", "Lift")] public List<OvLift> Lifts { get; } = [];
    [WireList("UserStarSystems", "UserStarSystem")] public List<OvUserStarSystem> UserStarSystems { get; } = [];

    public virtual OvRoom[] Rooms => [];
    public virtual OvCharacter[] Characters => [];
    public virtual OvItem[] Items => [];

    /// <summary>The working hull points in hundredths. Until they are set, they are those that the server told.</summary>
    public double ConvertedHp { get => convertedHp ?? Hp * 100; set => convertedHp = value; }

    /// <summary>Hull points in hundredths at <see cref="UpdateDate"/>, where the repair clock starts.</summary>
    public double InitialHP { get => initialHp ?? Hp * 100; set => initialHp = value; }

    /// <summary>A ship flies the colors of its captain's fleet.</summary>
    public void TakeFleetOf(OvUser captain)
    {
        AllianceId = captain.AllianceId;
        AllianceName = captain.AllianceName;
        AllianceSpriteId = captain.AllianceSpriteId;
    }
}
