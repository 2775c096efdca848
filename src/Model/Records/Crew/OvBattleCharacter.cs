using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.BattleReports;

namespace Orvane.Model.Records.Crew;

/// <summary>A crew member inside a battle.</summary>
[Wire("Character")]
public sealed partial class OvBattleCharacter : OvCharacter, CharacterInterface
{
    private OvShip? ship;
    private bool? isAvailable;
    private BattleReport.ShipReport.CharacterReport? report;

    public OvBattleCharacter() { }

    public OvBattleCharacter(CharacterDesign design) : base(design) { }

    [WireList("Items", "Item")] public ShipCollection<OvBattleItem> OvBattleItems { get; } = new();

    public override OvItem[] Items => OvBattleItems.Array;

    /// <summary>What the member does is counted here; null before the battle.</summary>
    public BattleReport.ShipReport.CharacterReport? CharacterReport =>
        report ??= Lookups.Current.CurrentBattleReport?.GetCharacterReport(ShipId, CharacterId);

    /// <summary>The ship of the battle, or that of an adventure.</summary>
    public OvShip? OvShip =>
        ship ??= Lookups.Current.CurrentBattle is { } battle ? battle.GetBattleShipForID(ShipId) : Lookups.Current.TestPlayerShip;

    public bool CanLevelUp => CrewLevels.CanLevelUp(this, OvShip);

    /// <summary>Whether the member was there when the battle began: nobody turns up while one fights.</summary>
    public override bool IsAvailable => isAvailable ??= base.IsAvailable;

    /// <summary>The member's hit points, which are never more than the whole.</summary>
    public override double Hp { get; set => field = Math.Min(value, MaxHp); }

    [Sync] public double speed { get; set; } = 1;

    /// <summary>The item that an android was made of.</summary>
    public OvBattleItem? AndroidItem { get; set; }

    [Sync] public int _preventStatusCount { get; set; }
    [Sync] public int _damageReduction { get; set; }
    [Sync] public int _damageReductionTimeCount { get; set; }
    [Sync] public int _walkBonus { get; set; }
    [Sync] public int _runBonus { get; set; }

    /// <summary>The share of a hit that the member doesn't feel, from a value in percent.</summary>
    public double DamageReduction => _damageReductionTimeCount < 1 ? 0 : _damageReduction / 100.0;

    public int WalkSpeed => BattleMath.ToInt(CharacterDesign?.WalkingSpeed ?? 0) + _walkBonus;
    public int RunSpeed => (CharacterDesign?.RunSpeed ?? 0) + _runBonus;

    public void SetShip(OvShip newShip) => ship = newShip;
}
