namespace Orvane.Game.Entities.Crew.Menus;

/// <summary>A crew member in a menu.</summary>
public class CharacterUIEntity : CharacterEntity;
