/*
 * Groups downloads by the scene or feature that needs them.
 */
namespace Orvane.Model.Shared.Enums;

public enum FileDownloadCategory
{
    None,
    NewGame,
    MainScene,
    BattleScene,
    CharacterScene,
    ScratchyScene,
    WarScene,
    BattlePass,
}
