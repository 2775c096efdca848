namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>All of a crew member that its bars and signs tell.</summary>
internal readonly record struct CrewSigns(int Level, int Xp, int BoostLevel, SortType Sort, double? Value, double Hp, int Stamina,
    bool InBattle, bool IsAlive, bool IsAvailable, bool HasPower, bool CanRise);
