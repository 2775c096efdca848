namespace Orvane.Game.Battle.Ship.Rooms;

public partial class RoomBattleEntity
{
    public double VisualMaxHp => MaxHp / 100;
}
