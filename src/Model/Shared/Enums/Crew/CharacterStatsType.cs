namespace Orvane.Model.Shared.Enums;

/// <summary>The ability by which an order compares androids.</summary>
public enum CharacterStatsType
{
    None,
    Hp,
    Pilot,
    Attack,
    FireResist,
    Repair,
    Weapon,
    Science,
    Engine,
}
