namespace Orvane.Game.Settings.Options;

/// <summary>The menus that have a page of help.</summary>
public enum HelpMenuType
{
    None = 0,
    RoomMenu = 1,
    CharacterMenu = 2,
    LeagueMenu = 3,
}
