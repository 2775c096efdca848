/*
 * Lists the commands of a battle; AI has three separate switches here.
 */
namespace Orvane.Model.Shared.Enums;

public enum BattleCommandType
{
    SetPower,
    SetTarget,
    SetAIEnabled,
    SetCharacterAIEnabled,
    SetRoomAIEnabled,
    SetItem,
    Escape,
    UseSpecialPower,
    UseItem,
    SelectCharacter,
}
