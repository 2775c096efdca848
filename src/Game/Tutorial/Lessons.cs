using Orvane.Game.Ai.Editor;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Model.Rules;

namespace Orvane.Game.Tutorial;

/// <summary>
/// What Bo-Liri explains about displays and menus. What is about a room, somebody of the crew or a thing that lies about is told by
/// these themselves, as <see cref="TutorialObject"/>.
/// </summary>
internal static class Lessons
{
    private const string Shop = "shopButton", Map = "mapButton", Buy = "roomsSubMenuBuyButton", Weapons = "weaponsPanel",
        Fight = "matchmakingStartBattleButton", Rush = "roomRushFreeButton", CrewBar = "characterInventoryButton";

    /// <summary>The first order: whenever one of the rooms is damaged, somebody goes there.</summary>
    public const int RoomIsDamaged = 33;

    private const int RoomOfCondition = 29;

    private static readonly Lesson[] all =
    [
        // The first room
        new(TutorialStep.ShowWelcome, Shop, TutorialType.Wait,
            "Welcome aboard, Captain {0}. I'm Bo-Liri. I've read the manual, so now I'm in charge of it.",
            "This is your ship. It flies, it's paid for, and it shoots with bottle rockets."),
        new(TutorialStep.TapStore, Shop, TutorialType.Tap, "A Mining Laser digs for minerals, and it shoots. CLICK the shop."),
        new(TutorialStep.PurchaseWeaponRoom, "weaponsMenuButton", TutorialType.Tap, "CLICK the weapons, then the price of the Mining Laser.")
            { Way = [Shop, "weaponsMenuButton", Buy] },
        new(TutorialStep.WaitConstruction, Rush, TutorialType.Tap,
            "Building takes a while. Once {FreeTime} are left, you can end it for nothing. CLICK to rush."),

        // The first battle
        new(TutorialStep.TapMissionButton, Map, TutorialType.Tap,
            "Collect the minerals and the gas now and then: a CLICK on the room will do. Now for your license: the examiner waits out there. CLICK the galaxy.")
            { IsPossible = static () => IsMended && !My.Ship.IsTraveling },
        new(TutorialStep.FirstBattleStart, Fight, TutorialType.Tap, "That's his ship. CLICK when you're ready. He has brought a book.")
            { IsPossible = static () => BattleManager.Instance.currentBattle is { BattleType: not BattleType.PVP } },
        new(TutorialStep.BattleOverView, Weapons, TutorialType.Wait, "I've stopped the clock for a moment. The manual says I may.",
            "Whoever runs out of hull is towed home. Nobody gets hurt."),
        new(TutorialStep.BattleEnergyBarDescription, "powerPanel", TutorialType.Wait,
            "This is your power. Every room wants some, and you decide who gets it.") { IsFocus = true },
        new(TutorialStep.ShowSelfShip, "viewPlayerShipButton", TutorialType.Tap, "CLICK to look at your own ship."),
        new(TutorialStep.ShowEnemyShip, "viewEnemyShipButton", TutorialType.Tap, "CLICK to look at his."),
        new(TutorialStep.WaitForBattleEnd, Weapons, TutorialType.Wait,
            "If a room of ours breaks, DRAG somebody there. Whoever stands in it repairs it.",
            "CLICK to start the clock. Then DRAG all rooms UP for power, and the rockets' aim onto his reactor: no shield stops them."),
        new(TutorialStep.BattleEnd, "gameOverButton", TutorialType.Tap, "That was it. Everybody shakes hands now. CLICK to fly home.")
            { IsLight = true },

        // More crew
        new(TutorialStep.TapProfileButton, "characterProfileButton", TutorialType.Tap, "CLICK to see what you have learned.")
            { IsPossible = static () => Display?.selectedCharacter is { Character.CharacterDesign.IsCaptain: true } },
        new(TutorialStep.TapCharacterUpgradeButton, "levelUpButton", TutorialType.Tap,
            "The first level is free, the others cost gas. CLICK to take it."),
        new(TutorialStep.DesUpgradeBedroom, Shop, TutorialType.Wait,
            "Four of us, four bunks. If we want a fifth friend, we need a fifth bunk."),
        new(TutorialStep.TapBedroomProfileButton, "roomUpgradeButton", TutorialType.Tap, "CLICK to see what the room can become.")
            { IsPossible = IsBedroomChosen },
        new(TutorialStep.DescripUpgradeBedroom, "roomMenuUpgradeRoomButton", TutorialType.Wait,
            "Nearly every room can be upgraded. Most rest meanwhile. The workers don't."),
        new(TutorialStep.TapUpgradeBedRoom, "roomMenuUpgradeRoomButton", TutorialType.Tap, "CLICK to upgrade, then CLICK the price.")
            { Way = ["roomUpgradeButton", "roomMenuUpgradeRoomButton", Buy] },
        new(TutorialStep.WaitBedroomUpgrade, Rush, TutorialType.Tap, "It's only a shelf that has to move. CLICK to rush.")
            { IsPossible = IsBedroomChosen },
        new(TutorialStep.TapStoreForRecruit, Shop, TutorialType.Tap, "A free bunk. Let's see who wants it. CLICK the shop.")
            { IsPossible = static () => HasFreeBunk },
        new(TutorialStep.TapCrewButton, "crewMenuButton", TutorialType.Tap, "CLICK the crew.") { Way = [Shop, "crewMenuButton"] },
        new(TutorialStep.TapRecruit, "buyButton", TutorialType.Tap,
            "The notice board is cheap, and somebody always answers. CLICK the price.") { Way = [Shop, "crewMenuButton", "buyButton"] },

        // What it was good for
        new(TutorialStep.AchievementDescription, Shop, TutorialType.Wait,
            "Five on board. Somebody keeps a list of such things, and pays for them."),
        new(TutorialStep.TapTrophyButton, "trophyButton", TutorialType.Tap, "CLICK the trophy."),
        new(TutorialStep.SelectAchievementLabel, "achievementsTab", TutorialType.Tap, "CLICK the achievements."),
        new(TutorialStep.CollectAchievementReward, AchievementsMenuItem.TourReward, TutorialType.Tap,
            "CLICK to collect your ridudiv. It's rare, and it makes time go faster."),
        new(TutorialStep.CloseAchievementPanel, "closeButton", TutorialType.Tap,
            "There's more on the list. CLICK to close when you have seen enough.") { IsLight = true },
        new(TutorialStep.AssignJobOverview, Shop, TutorialType.Wait,
            "Most rooms do more with somebody in them. The laser has been asking."),

        // The second battle
        new(TutorialStep.SecondBattleTapMissionButton, Map, TutorialType.Tap,
            "You have a license, so other captains may fight you. And you them. CLICK the galaxy.")
            { IsPossible = static () => IsMended, GivesTime = static () => HasFreeLevels },
        new(TutorialStep.TapSecondMission, "pvpButton", TutorialType.Tap, "CLICK to look for a captain of your size."),
        new(TutorialStep.MidBreak, Fight, TutorialType.Tap, "That one has our size, and a bell on the door. CLICK to begin."),
        new(TutorialStep.AdvancedBattleIntro, Weapons, TutorialType.Wait,
            "This one hasn't read our manual. Two more things, and then it's all yours."),
        new(TutorialStep.AdvanceBattleIntroEnergyBar, "powerPanel", TutorialType.Wait, "What one room doesn't use, another one can have.")
            { IsFocus = true },
        new(TutorialStep.AdvanceBattleMonitor, Weapons, TutorialType.Wait,
            "Well done. Win some, dig some, and soon we can pay for a larger ship."),

        // A larger ship
        new(TutorialStep.UpgradeShipTapShop, Shop, TutorialType.Tap,
            "We have the minerals for a larger ship. CLICK the shop, before somebody buys curtains.")
            { IsPossible = static () => My.ShipLevel == 1 && My.Ship.UpgradeShipDesignId == 0 && CanPayLargerShip },
        new(TutorialStep.TapShopShipCategory, "shipsMenuButton", TutorialType.Tap, "CLICK the ships.") { Way = [Shop, "shipsMenuButton"] },
        new(TutorialStep.TapShipUpgradeButton, "shipsSubMenuBuyButton", TutorialType.Tap, "Everything we have moves along. CLICK to upgrade.")
            { Way = [Shop, "shipsMenuButton", "shipsSubMenuBuyButton"] },
        new(TutorialStep.ShipUpgradingExplaination, Shop, TutorialType.Wait,
            "The yard's last {FreeTime} are free. So is membership at the BANK: CLICK the ridudiv, then fight on. Wins pay {MemberPercent}% more.")
            { IsPossible = static () => My.Ship.UpgradeShipDesignId != 0 },
        new(TutorialStep.ExpShipUpgraded, Shop, TutorialType.Wait, "Look at all this room. It even echoes.")
            { IsPossible = static () => My.ShipLevel > 1 },
        new(TutorialStep.ExpMoreRoom, Shop, TutorialType.Wait,
            "Buy a second laser first, then a drill: the harbor office has sent the minerals for that one, by letter."),
        new(TutorialStep.ExpGoodLuck, Shop, TutorialType.Wait, "That was the last page of the manual. The rest is you."),
        new(TutorialStep.TapOption, "optionsButton", TutorialType.Tap,
            "One thing more: register, and your ship waits for you while somebody else plays here. CLICK the options, and have a look.")
            { Way = ["optionsButton", "registerButton"], IsLight = true, SparesShip = true },
        new(TutorialStep.EndPhase, Shop, TutorialType.Wait, "Good luck, Captain. I'll be at the window."),

        // Orders
        new(TutorialStep.TapAIButton, "characterAIButton", TutorialType.Tap, "CLICK the orders."),
        new(TutorialStep.TapNewCommand, "newCommandButton", TutorialType.Tap, "An order says when, and then what. CLICK to write one."),
        new(TutorialStep.TapAICondition, AIEditSelectionButton.NameOfCondition(RoomIsDamaged), TutorialType.Tap,
            "First the when. Our rooms get damaged, and somebody should repair them: CLICK that."),
        new(TutorialStep.ConfirmAICondition, "confirmButton", TutorialType.Tap, "CLICK to confirm it."),
        new(TutorialStep.TapAIAction, AIEditSelectionButton.NameOfAction(RoomOfCondition), TutorialType.Tap,
            "Now the what. Off to the room that is damaged: CLICK it."),
        new(TutorialStep.ConfirmAIAction, "confirmButton", TutorialType.Tap, "CLICK to confirm that, too."),
        new(TutorialStep.ConfirmAICommand, "sendButton", TutorialType.Tap, "Read it once more. They will do just that. Then CLICK."),
        new(TutorialStep.CloseAIMenu, "closeButton", TutorialType.Tap,
            "Orders are read from top to bottom. If yours stands below an \"Always\", DRAG it up. Then CLICK to close.")
            { IsLight = true },
        new(TutorialStep.EndAITutorial, Shop, TutorialType.Wait,
            "Tell the weapons, too: \"Random Enemy Weapon\" wins more than \"Random Enemy Room\"."),
    ];

    /// <summary>Whoever was hired while all bunks were taken has the first claim to a free one.</summary>
    private static readonly Lesson comeAboard = new(TutorialStep.TapStoreForRecruit, CrewBar, TutorialType.Tap,
        "A free bunk, and somebody has waited for it. CLICK the crew beside the shop, then DRAG them into a room.")
        { Way = [CrewBar, "StoredCrewCell(Clone)"], IsPossible = static () => HasFreeBunk, IsLight = true, SparesShip = true };

    private static readonly Lesson?[] byStep = ByStep();

    public static bool CanPayLargerShip =>
        ShipManager.Instance.GetUpgradeShipDesignFromShipDesignId(My.Ship.ShipDesignId) is { } next
        && Array.TrueForAll(next.UpgradeCost,
            static cost => cost.quantity <= (cost.resourceType == CurrencyType.Gas ? My.Ship.TotalGas : My.Ship.TotalMinerals));

    /// <summary>Somebody can level up for nothing, and learns no more until they do.</summary>
    public static bool HasFreeLevels => My.Ship.OvMainCharacters.Any(static member =>
        member is { RoomId: not 0, IsBorrowedCrew: false, CanLevelUp: true } && CrewGrowing.LevelUpCost(member) == 0);

    public static bool HasFreeBunk => My.Ship.TotalOwnedCrewOnShip < My.Ship.CrewCapacity;

    private static bool HasRecruitInReserve => My.Ship.Characters.Any(static member =>
        member is { RoomId: 0, IsOwnCrewNotDonated: true, CharacterDesign.Rarity: not Rarity.Special });

    private static MainSceneUIManager? Display => MainSceneController.Instance?.uiManager;

    /// <summary>False while the ship is damaged: nobody is sent into a fight with it.</summary>
    private static bool IsMended => My.Ship.ShipCurrentHP * 100 >= My.Ship.MaxHp - 1;

    /// <summary>The step is about a room that is being built, and what can be done there is seen only when the room is chosen.</summary>
    public static bool IsOfSite(TutorialStep step) => Of(step) is { Place: Rush };

    /// <summary>Null for a step that something else explains.</summary>
    public static Lesson? Of(TutorialStep step) =>
        step == comeAboard.Step && HasRecruitInReserve ? comeAboard : byStep.ElementAtOrDefault((int)step);

    private static bool IsBedroomChosen() => Display?.selectedRoom is { RoomDesign.RoomType: RoomType.Bedroom };

    private static Lesson?[] ByStep()
    {
        Lesson?[] steps = new Lesson?[(int)TutorialStep.EndAITutorial + 1];
        foreach (Lesson lesson in all) steps[(int)lesson.Step] = lesson;
        return steps;
    }
}
