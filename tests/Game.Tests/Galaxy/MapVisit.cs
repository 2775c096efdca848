namespace Orvane.Game.Tests.Galaxy;

/// <summary>Ways to the map, for a player who is somewhere on it.</summary>
internal static class MapVisit
{
    extension(Player player)
    {
        /// <summary>In a game that has just been started.</summary>
        public Bench OpenMap()
        {
            Bench game = player.PlayAboard();
            game.Show("MainScene");
            game.GoToMap();
            return game;
        }

        /// <summary>The ship has just arrived there.</summary>
        public void Rest(int system)
        {
            OvShip ship = player.Get<OvShip>();
            ship.FromStarSystemId = ship.NextStarSystemId = ship.DestinationStarSystemId = system;
            ship.OriginalStarSystemArrivalDate = player.Now;
            player.Save(ship);
        }

        public void Know(params int[] systems)
        {
            foreach (int id in systems)
            {
                OvUserStarSystem known = player.All<OvUserStarSystem>().Find(system => system.StarSystemId == id)
                    ?? new() { UserId = player.Id, StarSystemId = id };
                known.ExplorationPercentage = 100;
                player.Save(known);
            }
        }
    }

    public static void GoToMap(this Bench game)
    {
        game.PutGiftAside();
        game.Run(1);
        game.Do(MenuPanelController.CloseAllMenuPanels); // the news of what happened meanwhile
        game.Run(1);
        if (game.IsShown("closeButton")) game.Click("closeButton"); // what happened meanwhile
        game.Run(0.5f);
        game.Click("mapButton");
        game.Run(2);
    }
}
