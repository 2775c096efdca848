using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Galaxy;

/// <summary>Something that stands at a star system or travels between them: a mission, a mine, a casino, a merchant, a foe.</summary>
[Wire("StarSystemMarker")]
public sealed partial class OvSystemMarker : OvObject, IStarTraveler
{
    /// <summary>What a ship without a picture of its own is shown as.</summary>
    private const int ShipSpriteId = 18117;

    private static readonly DateTime firstCompletion = new(2002, 1, 1);

    private Parsed<MarkerMetadata?> metadata = new("");
    private Parsed<OvResourceGroup[]> rewards = new(""), costs = new("");
    private Link<SpriteDesign> icon, shipIcon;

    [Wire] public int StarSystemMarkerId { get; set; }
    [Wire] public int MarkerDesignId { get; set; }

    /// <summary>Where it stands, or where it is heading.</summary>
    [Wire("StarSystemId")] public int DestinationStarSystemId { get; set; }

    /// <summary>The way between two systems on which it is now.</summary>
    [Wire] public int FromStarSystemId { get; set; }

    [Wire] public int NextStarSystemId { get; set; }

    /// <summary>Where the whole journey began, and its first stop.</summary>
    [Wire] public int OriginStarSystemId { get; set; }

    [Wire] public int OriginNextStarSystemId { get; set; }
    [Wire] public List<int> ShipIds { get; set; } = [];

    /// <summary>Bits of <see cref="MarkerFlag"/>.</summary>
    [Wire] public int MarkerFlags { get; set; }

    [Wire] public MarkerType MarkerType { get; set; }
    [Wire] public MovementType MovementType { get; set; }
    [Wire] public string? CostString { get => costs.Text; set => costs.Text = value; }
    [Wire] public string? RewardString { get => rewards.Text; set => rewards.Text = value; }
    [Wire] public int MissionDesignId { get; set; }

    /// <summary>The arrival at the destination as the server told it.</summary>
    [Wire("StarSystemArrivalDate", Date = DateForm.Origin)]
    public DateTime OriginalStarSystemArrivalDate
    {
        get;
        set => field = NextStarSystemArrivalDate = value;
    }

    /// <summary>From this date on the marker may leave again.</summary>
    [Wire(Date = DateForm.Origin)] public DateTime TravelStartDate { get; set; }

    [Wire(Date = DateForm.Origin)] public DateTime CompletionDate { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime ExpiryDate { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime LastUpdateDate { get; set; }

    /// <summary>The marker's own flag; for one that all players share, <see cref="IsCollected"/> knows more.</summary>
    [Wire("IsCollected")] public bool IsCollectedLocal { get; set; }

    [Wire] public int SpriteId { get; set; }
    [Wire] public string Title { get; set; } = "";
    [Wire] public string Description { get; set; } = "";

    /// <summary>How long it takes for a way, in percent of a link's time.</summary>
    [Wire] public int TravelTimeMultiplier { get; set; }

    [Wire] public int CompletionOriginalValue { get; set; }
    [Wire] public int CompletionValueRemaining { get; set; }
    [Wire] public CompletionValueType CompletionValueType { get; set; }
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }

    /// <summary>One bit for each of a merchant's offers.</summary>
    [Wire("PurchaseFlags")] public int ServerPurchaseFlags { get; set; }

    [Wire] public string RequirementString { get; set; } = "";

    /// <summary>The arrival at the destination, as the game goes by it. It doesn't travel.</summary>
    public DateTime NextStarSystemArrivalDate { get; set; }

    /// <summary>Made by the game for a mission that can't be played yet; the server doesn't know it.</summary>
    public bool IsFakeMarker { get; set; }

    public MarkerMetadata? Metadata => metadata.Get(OvJsonObject.Create<MarkerMetadata>);
    public OvResourceGroup[] Rewards => rewards.Get(OvResourceGroup.ParseAll);
    public OvResourceGroup[] Costs => costs.Get(text => OvResourceGroup.ParseRewardStrings(text, includeZero: true));
    public SpriteDesign? IconSprite => icon.Get(SpriteId) ?? (IsGalaxyShipMarker ? shipIcon.Get(ShipSpriteId) : null);

    public bool IsGlobalMarker => HasFlag(MarkerFlag.Global);
    public bool ShowOnSystemInfo => HasFlag(MarkerFlag.DisplayOnSystemInfo);
    public bool IsGalaxyShipMarker => MarkerType is MarkerType.NPCShip or MarkerType.MerchantShip;

    /// <summary>What the player has done here; none at most markers.</summary>
    public UserMarker? UserMarker => Lookups.Current.FindUserMarker(StarSystemMarkerId);

    public bool IsCollected => IsGlobalMarker && UserMarker is { } own ? own.IsCollected : IsCollectedLocal;
    public bool IsCollectable => MarkerType == MarkerType.MerchantShip || UserMarker is { MarkerProgressValue: > 0 };

    public int PurchaseFlags => IsGlobalMarker && UserMarker is { } own ? own.PurchaseFlags : ServerPurchaseFlags;

    public bool IsWaitingForTravelCooldown => TravelStartDate > Now;
    public double CompletionTimeRemaining => (CompletionDate - Now).TotalSeconds;
    public bool IsCompleted => CompletionDate >= firstCompletion && CompletionTimeRemaining <= 0;
    public double ExpiryTimeRemaining => (ExpiryDate - Now).TotalSeconds;
    public bool IsExpired => MarkerType != MarkerType.None && Now > ExpiryDate;
    public double NextStarSystemTravelTimeRemaining => (NextStarSystemArrivalDate - Now).TotalSeconds;

    private static DateTime Now => Lookups.Current.CurrentTime;

    /// <summary>True when the player has bought one of the offers whose bits the mask holds.</summary>
    public bool IsMerchantSaleIndexPurchased(int index) => (index & PurchaseFlags) > 0;

    /// <summary>A merchant keeps the last offer for members of the club.</summary>
    public bool IsForMembers(int offer) => offer == Rewards.Length - 1;

    private bool HasFlag(MarkerFlag flag) => (MarkerFlags & (int)flag) != 0;
}
