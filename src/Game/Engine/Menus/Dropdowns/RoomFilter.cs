namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>Which rooms are shown. The names are the keys of what the player reads.</summary>
public enum RoomFilter { ALL, WPN, DEF, SUP, RES }
