using Orvane.Game.Ai;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Regional.League.Home;

/// <summary>The player has one ship at home, and others in the league. They are aboard one of them.</summary>
public static class LeagueShip
{
    /// <summary>From now on this is the player's ship, with its crew and items.</summary>
    public static void Board(OvMainShip ship)
    {
        AIManager.Instance.ClearCopyAI();
        ship.TakeFleetOf(My.User);
        CharacterManager.Instance.ClearCharacterCollection();
        ShipManager.Instance.playerOvShip = ship;
        foreach (OvMainCharacter member in ship.OvMainCharacters) CharacterManager.Instance.AddCharacter(member);
        ship.InitializeShip();
    }
}
