using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>Where on a line somebody stands.</summary>
public enum GroundSpot
{
    Start = 0,

    /// <summary>A place in front of the whole own side.</summary>
    Defence = 1,

    /// <summary>A place in front of the enemy of the same line.</summary>
    Attack = 2,
}

/// <summary>
/// Shows a fight in turns. It is told what happens, and answers when it has been seen. This one shows nothing, so everything
/// is over at once.
/// </summary>
public class GroundStage
{
    /// <summary>How much time has passed since the last call.</summary>
    public virtual float Milliseconds => GroundBattle.FrameMilliseconds;

    /// <summary>An enemy waits at the edge of their line.</summary>
    public virtual CharacterAdventureEntity AddEnemy(OvBattleCharacter enemy, int line, bool isBoss) => new() { Character = enemy };

    /// <summary>The fallen leave, and the enemies of the next wave take their places.</summary>
    /// <param name="left">Waves that come after it.</param>
    public virtual void ShowWave(IReadOnlyList<CharacterAdventureEntity> fallen, int left, Action done) => done();

    public virtual void BeginTurn(CharacterAdventureEntity member) { }

    /// <summary>Somebody decides for themselves.</summary>
    public virtual void ShowOwnDecision(CharacterAdventureEntity member) { }

    /// <summary>Lets the player decide.</summary>
    public virtual void AskForCommand(CharacterAdventureEntity member) { }

    public virtual void EndTurn(CharacterAdventureEntity member) { }

    public virtual void MoveCharacterToSlot(CharacterAdventureEntity member, int line, GroundSpot spot, Action done) => done();

    /// <summary>Shows both in front of everybody else, until the action that is returned runs.</summary>
    public virtual Action PrepareEntitiesForCombatAction(CharacterAdventureEntity attacker, CharacterAdventureEntity target) => static () =>
        { };

    /// <summary>Says whose power it is.</summary>
    public virtual void Announce(CharacterAdventureEntity caster, Action done) => done();

    /// <summary>Shows what the caster's power does to somebody.</summary>
    public virtual void ShowEffect(CharacterAdventureEntity caster, CharacterAdventureEntity target) { }

    /// <summary>Shows how somebody is now, if the player wants to know.</summary>
    public virtual void ShowMember(CharacterAdventureEntity member) { }

    /// <summary>Called once, when the fight is over.</summary>
    public virtual void End(OutcomeType outcome) { }
}
