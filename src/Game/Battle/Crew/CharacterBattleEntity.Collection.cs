using Orvane.Game.Battle.Ship.Rooms;

namespace Orvane.Game.Battle.Crew;

/// <summary>
/// When the ability of the member's collection is used: something sets it off, then chance decides, with one draw for all crew in a frame.
/// </summary>
public sealed partial class CharacterBattleEntity
{
    /// <summary>How many answers may follow from one blow. Two members who answer each other's would never end.</summary>
    private const int MostNestedAnswers = 100;

    /// <summary>Below this frame nobody has to wait between two uses.</summary>
    private const int FirstCooldownFrame = 2;

    [Sync] internal int lastPassiveUseFrame;

    /// <summary>Tells the member's collection what has happened, where the answer has no value to change.</summary>
    public bool React(CollectionTriggerType trigger, double argument = 0, CharacterBattleEntity? target = null,
        RoomBattleEntity? room = null)
    {
        double none = 0;
        return CheckCollectionAbility(trigger, ref none, argument, target, room);
    }

    /// <summary>
    /// The ability of the member's collection, if it answers the trigger; it can
    /// change the value. Without a room, the one where the member stands is meant.
    /// </summary>
    public bool CheckCollectionAbility(CollectionTriggerType trigger, ref double returnValue, double argument,
        CharacterBattleEntity? targetCharacter, RoomBattleEntity? targetRoom)
    {
        if (Character is not { CharacterDesign.CollectionDesign: { } collection } record || collection.TriggerType != trigger) return false;
        CollectionBonus bonus = record.collectionBonus;
        if (lastPassiveUseFrame >= FirstCooldownFrame && Battle.currentFrame - lastPassiveUseFrame < bonus.cooldownTime) return false;
        if (bonus.usesRemaining <= 0 || Battle.GetRandomNumberWithCurrentFrame(100, 0, 0) >= bonus.activationChance) return false;
        if (Battle.nestedAnswers >= MostNestedAnswers) return false;
        Battle.nestedAnswers++;
        try
        {
            return new CollectionAbility(this, collection, bonus, argument, targetCharacter, targetRoom ?? CurrentRoom)
                .Act(ref returnValue);
        }
        finally
        {
            Battle.nestedAnswers--;
        }
    }
}
