using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Ship;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>How the room charges. Progress counts frames at full power.</summary>
public partial class RoomBattleEntity
{
    [Sync] private bool updateReloadModifier;

    /// <summary>The factors by which the coming volleys are stronger.</summary>
    [Sync] protected readonly Queue<double> damageBonusQueue = new();

    /// <summary>The rate, and what it was worked out from: decimals are slow, and these change seldom.</summary>
    [NoSync] private (double Bonus, int Power, double Modifier) rateSource;

    [NoSync] private decimal rate;

    public bool IsFullProgress => Room.TotalProgress >= Room.ComputedReloadTime;

    /// <summary>Only crew who have arrived at their work count.</summary>
    public override double CharacterBonus
    {
        get
        {
            double sum = 0;
            foreach (CharacterBattleEntity member in friendlyCharactersInRoom)
                if (member.IsAlive && member.TargetRoom == this)
                    sum += member.Character?.currentStats.GetStatsFromEnhancementType(RoomDesign.EnhancementType) ?? 0;
            return sum;
        }
    }

    /// <summary>How far the room charges in a frame.</summary>
    public decimal ReloadRate
    {
        get
        {
            if (RoomDesign.ReloadTime < 1) return 1;
            if (MaxHp == 0) return 0;
            (double Bonus, int Power, double Modifier) source = (CharacterBonus, AssignedPower, Room.ReloadModifier);
            if (source == rateSource) return rate;
            rateSource = source;
            return rate = (decimal)(BattleMath.RoundAway(source.Bonus + 100, 1e5) * source.Power * source.Modifier / MaxHp);
        }
    }

    public void UpdateProgress()
    {
        if (!IsFullProgress) Room.Progress += ReloadRate;
    }

    public void ResetProgress()
    {
        Room.Progress = 0;
        Room.RushedProgress = 0;
    }

    /// <summary>Adds a share of the whole charge, which may be below 0.</summary>
    public void SpeedUpLoading(double argument)
    {
        if (MaxHp > 0) Room.RushedProgress += (1 + (decimal)argument / 50) * 100 * Room.ComputedReloadTime / (decimal)MaxHp;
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
        if (shipEntity?.gridMap == null) return;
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
}
