namespace Orvane.Game.Home.Crew;

/// <summary>For which screen a crew member is drawn.</summary>
public enum EntityCategory
{
    Light = 0,

    /// <summary>Things at home.</summary>
    Main = 1,

    Battle = 2,
    UI = 3,
}
