namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>A crew member in an adventure, where two teams fight in turns.</summary>
public sealed partial class CharacterAdventureEntity : CharacterUIEntity
{
    /// <summary>1 for the player's team and 2 for the other.</summary>
    public int adventureTeam;

    public Action<CharacterEntity>? characterDeathDelegate;

    /// <summary>Draws the member's card anew.</summary>
    public Action? profileUpdateAction;

    public bool defending, charged, firewalkActivated;

    /// <summary>The member can be chosen as a target now.</summary>
    public bool targetAble;

    /// <summary>Frames of fire that are left.</summary>
    public int fireLength;

    /// <summary>The whole length of the freeze that runs.</summary>
    public int maxPauseCount = 1;

    public int frameModifier;
    public double speedModifier = 1, damageDealtModifier = 1, damageReceivedModifier = 1;

    public override GameEntityType GameEntityType => GameEntityType.AdventureCharacter;

    public double CharacterSpeed => Pending.Noted(0d);

    /// <summary>One frame on the way to the next action. True when it may be taken.</summary>
    public bool AdventureCheck() => Pending.Noted(false);

    public void AddAbilityModifier(AdventureAbilityModifiers newAbilityModifier) => Pending.Note();

    /// <summary>Ends all that help, or all that harm.</summary>
    public void ClearAbilityModifiers(bool positive) => Pending.Note();

    public void TurnEnd() => Pending.Note();

    /// <summary>Hits for whole points; the target's defence halves them.</summary>
    public void DealDamage(CharacterAdventureEntity attackedCharacter, double damageDealt, bool ignoreDefense) => Pending.Note();
}
