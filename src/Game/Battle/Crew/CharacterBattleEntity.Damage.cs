namespace Orvane.Game.Battle.Crew;

/// <summary>What hurts and heals the member. Hit points are in hundredths.</summary>
public sealed partial class CharacterBattleEntity
{
    /// <summary>Answers the damage that it really took.</summary>
    public double TakeDamage(double damage) => Pending.Noted(0d);

    public double TakeDamage(GameEntity? source, double damage) => Pending.Noted(0d);
    public void TakeFireDamage(int damage, GameEntity? source) => Pending.Note();
    public void TakeStunEffect(int stunFrame, GameEntity? source, bool ignoreCollection) => Pending.Note();
    public void TakeFreezeEffect(int freezeFrame, GameEntity? source, bool ignoreCollection) => Pending.Note();
    public void ReceiveHealing(double hpRestored, GameEntity? source) => Pending.Note();

    /// <summary>The next hits do less: by points, and by a share.</summary>
    public void AddDamageReductionToQueue(int direct, double modifier, int instances) => Pending.Note();

    public void RegenerateStamina() => Pending.Note();

    /// <summary>Sets the room on fire where it stands.</summary>
    public void SetFireToRoom(int fireLength) => Pending.Note();
}
