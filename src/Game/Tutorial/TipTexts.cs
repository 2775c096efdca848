namespace Orvane.Game.Tutorial;

/// <summary>What each tip says.</summary>
internal static class TipTexts
{
    /// <summary>Keys of texts.</summary>
    public static readonly IReadOnlyDictionary<TutorialTip, string> All = new Dictionary<TutorialTip, string>
    {
        [TutorialTip.Wall] = "Nice! By adding Armor blocks to your ship - any room adjacent to them will have their defence value increased!",
        [TutorialTip.Gas] = "Your ship will soon be able to extract Gas. Gas is a valuable resource used for research and advanced engineering.",
        [TutorialTip.Shield] = "Great! You've built a shield system! Your ship can now effectively defend against light energy weapons.",
        [TutorialTip.Missile] = "The missile room can manufacture and launch small to medium projectiles. Very effective against energy shields.",
        [TutorialTip.Research] = "You've built a science lab! You can now research new technologies and study any artifacts you discover.",
        [TutorialTip.Command] = "The command room is the nerve center of your ship. With it you can program offline AI commands for your rooms and characters!",
        [TutorialTip.AI] = "In the AI Panel you can compile battle AI logic for your rooms and crew. Commands are run in a topdown format.",
        [TutorialTip.Teleport] = "You've built a teleporter! You can now board enemy ships by dragging crew to enemy rooms or setting AI commands.",
        [TutorialTip.Condition] = "TIP: AI is created using Conditions and Actions. The action only runs when condition is satisfied. This is like the 'if' command in C.",
        [TutorialTip.Action] = "TIP: Use AI Actions to determine what to target, how much power to use, etc. Action only runs when condition is satisfied.",
        [TutorialTip.RemoveRoom] = "TIP: Removed rooms are placed into the inventory. You can access these by tapping the room icon on the bottom left.",
        [TutorialTip.RemoveCrew] = "TIP: Unneeded crew are placed in inventory. You can access these crew again by tapping the crew button on bottom left.",
        [TutorialTip.Account] = "TIP: If you ever want to restart the game, simply REGISTER your account and then tap New Account.",
        [TutorialTip.DonateTroop] = "TIP: You can send troops to a fleet for 24h by dragging crew to the alliance room.",
        [TutorialTip.DropShip] = "TIP: Look! It's a Dropship! They deliver different goods to your Starship daily!",
        [TutorialTip.PaintShop] = "TIP: You can paint your ship in the Shipyard!",
        [TutorialTip.RepairReactor] = "TIP: One of your rooms has taken damage. You can drag a crew to the damaged room to repair it.",
        [TutorialTip.LoseImmunity] = "TIP: Your ship is currently protected by immunity. By engaging another captain in battle you will lose this protection.",
        [TutorialTip.Gym] = "You've built a Gym! Crews residing in the gym can be trained using the train action.",
        [TutorialTip.HullDamage] = "TIP: You have destroyed a room! Any further damage to the same room will result in damage to the enemy Hull!",
        [TutorialTip.Tournament] = "Hi again Captain! You can now participate in Monthly Tournaments. Tap Tournament info to see prizes.",
        [TutorialTip.CrewOrder] = "You can give move orders to your crew by tapping it and then tapping the room you want the crew to move to.",
        [TutorialTip.SpecialAbility] = "You have a crew with a special ability available for use! Select the crew and then tap the special ability button to activate it.",
        [TutorialTip.WelcomeGalaxyMap] = "Welcome to the galaxy map. You can try some missions at your current system or tap on a different system to travel there.",
        [TutorialTip.FirstTravel] = "This is a nearby system. You can tap travel to travel here.",
        [TutorialTip.FirstExploration] = "You have arrived at a new system! Our scanners will automatically explore for points of interest.",
        [TutorialTip.FirstTravelStarting] = "Your ship is travelling on a hyperspace pathway to another star system. Tap the PvP button to engage in PVP battles while travelling.",
        [TutorialTip.ChatChannels] = "Public chat is localized to your selected language by default. You can switch to the Global channel to chat internationally if you wish.",
        [TutorialTip.DragCrewToTeleport] = "You can't board enemy ships with your crews yet. Please build a Teleport room first!",
        [TutorialTip.FleetCouncil] = "Do you currently feel lost? Do you find yourself in need of further guidance and assistance? Try joining an existing Fleet! Build a Fleet Council to gain access to a large and supportive community.",
        [TutorialTip.ManualCommand] = "Using a manual command will override and stop all existing AI commands running for this entity.",
        [TutorialTip.PowerAI] = "AI Commands with Actions that work with ship power will always run first before any other type of AI command, EXCEPT actions that work with weapon ammo.",
        [TutorialTip.AbilityAI] = "AI Commands with Actions that work with crew special abilities will always run last after any other type of AI command.",
        [TutorialTip.ItemAI] = "AI Commands with Actions that work with weapon ammo will always run first before any other type of AI command.",
        [TutorialTip.DoveStore] = "You can purchase unique rewards from a special store by spending purchase and tournament Dove points. Tap this button to enter the Dove Store.",
        [TutorialTip.FactionWeapon] = "You've built a faction weapon! These weapons are unique to your chosen faction and cannot be built by other factions.",
    };
}
