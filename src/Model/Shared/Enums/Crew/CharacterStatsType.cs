namespace Orvane.Model.Shared.Enums;

/// <summary>The ability by which an AI line compares androids.</summary>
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
