namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>What hits, fires, gas and powers do to the room. Lengths are in frames.</summary>
public partial class RoomBattleEntity
{
    public virtual int PoisonCount { get; set; }

    /// <summary>Defence for this battle only.</summary>
    public int TempDefense { get; set; }

    /// <summary>Answers the damage that the room could not take, which goes to the hull.</summary>
    public virtual int TakeDamage(int amount, int APDamage, bool ignoreModules) => Pending.Noted(0);

    public virtual void RepairRoom(int repair) => Pending.Note();
    public void CharactersTakeDamage(GameEntity source, double damage) => Pending.Note();
    public void TakeBurningLength(int fireLength, bool checkCap) => Pending.Note();
    public void TakePoisonLength(int poisonLength) => Pending.Note();
    public virtual void AffectedByEMP(int empLength, bool checkCap) => Pending.Note();
    public virtual void AffectedByBreach(int breachDuration) => Pending.Note();
    public void AffectedByMissile(MissileDesign missileDesign, double damageMod) => Pending.Note();
    public void AffectedByMedicalSkill(CharacterBattleEntity characterEntity, int medical, bool percentBased) => Pending.Note();

    public void CharacterUsedSuperPower(CharacterBattleEntity characterEntity, SpecialAbilityType abilityType, double abilityStat) =>
        Pending.Note();

    /// <summary>A protected room pulses, and keeps most harm away from all in it.</summary>
    public override int InvulnerableCount
    {
        get;
        set
        {
            Pending.Note();
            field = value;
        }
    }
}
