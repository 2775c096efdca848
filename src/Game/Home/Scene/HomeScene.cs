using Orvane.Game.Ai;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Scene;

/// <summary>The scene that is home now: the league has one of its own.</summary>
public static class HomeScene
{
    public static string Name => $"{My.Place.Scene}";

    /// <summary>Fetches the ship that the player is aboard once more, with all that belongs to it.</summary>
    public static void ComeAboardAgain()
    {
        AlertController.ShowWaitPanel();
        UserManager.Instance.GetCurrentUser(known => ShipManager.Instance.DownloadShip(fetched =>
        {
            AlertController.HideWaitPanel();
            if (known.Succeeded && fetched.Value is OvMainShip ship)
            {
                Board(ship);
                Return();
            }
            else GameController.ReloadGame();
        }, My.User.Id));
    }

    /// <summary>From now on this is the player's ship, with its crew and items. They have one at home, and others in the league.</summary>
    public static void Board(OvMainShip ship)
    {
        AIManager.Instance.ClearCopyAI();
        ship.TakeFleetOf(My.User);
        CharacterManager.Instance.ClearCharacterCollection();
        ShipManager.Instance.ResetPlayerShip(ship);
        foreach (OvMainCharacter member in ship.OvMainCharacters) CharacterManager.Instance.AddCharacter(member);
        ship.InitializeShip();
    }

    /// <summary>From a scene that belongs to home: the ship hasn't been anywhere.</summary>
    public static void Return(string message = "", Homecoming way = Homecoming.AtRest) =>
        GameController.LeaveFor(Name, message, scene => scene.GetBelow<MainSceneController>()!.Take(way));
}
