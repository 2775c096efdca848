using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>How the room charges. Progress counts frames at full power.</summary>
public partial class RoomBattleEntity
{
    private bool updateReloadModifier;

    /// <summary>The factors by which the coming volleys are stronger.</summary>
    protected readonly Queue<double> damageBonusQueue = new();

    /// <summary>The rate, and what it was worked out from: decimals are slow, and these change seldom.</summary>
    private (double Bonus, int Power, double Modifier, double Hp, decimal Time) rateSource;

    private decimal rate;

    public bool IsFullProgress => Room is { } room && room.TotalProgress >= (OvBattleRoom?.ComputedReloadTime ?? 0);

    /// <summary>Only crew who have arrived at their work count.</summary>
    public override double CharacterBonus
    {
        get
        {
            if (RoomDesign is not { } design) return 0;
            double sum = 0;
            foreach (CharacterBattleEntity member in friendlyCharactersInRoom)
                if (member.IsAlive && member.TargetRoom?.Id == Id)
                    sum += member.Character?.currentStats.GetStatsFromEnhancementType(design.EnhancementType) ?? 0;
            return sum;
        }
    }

    /// <summary>How far the room charges in a frame.</summary>
    public decimal ReloadRate
    {
        get
        {
            if (Room == null || OvBattleRoom?.ComputedReloadTime is not (> 0 and var time)) return 1;
            if (MaxHp == 0) return 0;
            (double CharacterBonus, int AssignedPower, double ReloadModifier, double MaxHp, decimal time) source = (CharacterBonus,
                AssignedPower, Room.ReloadModifier, MaxHp, time);
            if (source == rateSource) return rate;
            rateSource = source;
            double bonus = RoundAway(source.CharacterBonus + 100);
            return rate = (decimal)(bonus * AssignedPower * Room.ReloadModifier / MaxHp);
        }
    }

    public void UpdateProgress()
    {
        if (!IsFullProgress && Room != null) Room.Progress += ReloadRate;
    }

    public void ResetProgress()
    {
        if (Room == null) return;
        Room.Progress = 0;
        Room.RushedProgress = 0;
    }

    /// <summary>Adds a share of the whole charge, which may be below 0.</summary>
    public virtual void SpeedUpLoading(double argument)
    {
        if (Room != null && MaxHp > 0)
            Room.RushedProgress += (1 + (decimal)argument / 50) * 100 * (OvBattleRoom?.ComputedReloadTime ?? 0) / (decimal)MaxHp;
    }

    /// <summary>The next volleys are stronger by a share.</summary>
    public void AddDamageModToQueue(double bonus, int instances)
    {
        for (int i = 0; i < instances; i++) damageBonusQueue.Enqueue(bonus + 1);
    }

    public override void ForceReloadModifierUpdate() => updateReloadModifier = true;

    /// <summary>Boosters beside it speed it up.</summary>
    public override void CalculateReloadModifier()
    {
        if (Room == null || shipEntity?.gridMap == null) return;
        using ListStack<RoomBattleEntity>.Loan neighbors = Neighbors();
        double sum = 0;
        foreach (RoomBattleEntity neighbor in neighbors)
            if (neighbor is BoosterRoomEntity booster) sum += booster.BoostValue;
        Room.ReloadModifier = sum / 100 + 1;
    }

    /// <summary>The rooms beside it, each once, in the order in which its cells meet them.</summary>
    protected ListStack<RoomBattleEntity>.Loan Neighbors()
    {
        ListStack<RoomBattleEntity>.Loan found = Battle.RoomLists.Lend();
        List<RoomBattleEntity> neighbors = found.List;
        if (shipEntity?.gridMap?.grid is not { } cells) return found;
        foreach (Grid cell in surroundingGrids)
        {
            Add(cell.column - 1, cell.row);
            Add(cell.column + 1, cell.row);
            Add(cell.column, cell.row - 1);
            Add(cell.column, cell.row + 1);
        }
        return found;

        void Add(int column, int row)
        {
            if (column < 0 || row < 0 || column >= cells.GetLength(0) || row >= cells.GetLength(1)) return;
            if (cells[column, row].RoomEntity is RoomBattleEntity room && room != this && !neighbors.Contains(room)) neighbors.Add(room);
        }
    }

    /// <summary>To five decimals, halves away from zero.</summary>
    protected static double RoundAway(double value)
    {
        if (Math.Abs(value) >= 1e16) return value;
        double scaled = value * 1e5;
        double whole = Math.Truncate(scaled);
        if (Math.Abs(scaled - whole) >= 0.5) whole += Math.Sign(scaled);
        return whole / 1e5;
    }
}
