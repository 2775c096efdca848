namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>How the crew can be sorted. The names are the keys of what the player reads.</summary>
public enum SortType { ORD, LVL, ID, RAR, SET, HP, ATK, RPR, ABL, STA, PLT, SCI, ENG, WPN, RST }
