using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Ship.Rooms;

public partial class RoomBattleEntity
{
    public double VisualMaxHp => MaxHp / 100;

    /// <summary>How far the room would charge in a frame without its neighbors' help.</summary>
    public decimal ReloadRateWithoutReloadModifier =>
        MaxHp == 0 ? 0 : AssignedPower * (decimal)BattleMath.RoundAway(CharacterBonus + 100, 1e5) / (decimal)MaxHp;
}
