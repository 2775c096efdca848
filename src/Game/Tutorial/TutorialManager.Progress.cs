using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using static Orvane.Model.Shared.Enums.TutorialStep;

namespace Orvane.Game.Tutorial;

/// <summary>Where a player goes on: their ship and their account show what they have done already, in whatever order.</summary>
public sealed partial class TutorialManager
{
    private const TutorialStep FirstLesson = None, LaserIsBuilding = PlaceMiningRoom, LaserStands = CollectMineral,
        BattleIsWon = BattleEnd, HasJob = PostAssigningCharacter2, WantsLargerShip = AdvanceBattleMonitor,
        ShipIsBegun = TapShipUpgradeButton, ShipHasGrown = ShipUpgradingExplaination;

    /// <summary>An unfinished step begins again with the first of its stretch.</summary>
    private static readonly TutorialStep[] checkpoints =
    [
        TapOption, ExpShipUpgraded, TapShipUpgradeButton, SecondBattleTapMissionButton,
        AssignJobOverview, AchievementDescription, TapStoreForRecruit, DesUpgradeBedroom,
        SelectUpgradeCharacter, TapMissionButton, WaitMineral, ShowWelcome,
    ];

    /// <summary>
    /// In the order in which they are taught: who is not beyond the first step and has done it stands at the last one. What comes
    /// after something undone is passed over in its turn, since its words rely on all before.
    /// </summary>
    private static readonly (TutorialStep UpTo, Func<bool> IsDone, TutorialStep Then)[] deeds =
    [
        (BattleIsWon, static () => My.User.CompletedMissionDesignIds.Count > 0, BattleIsWon),
        // A captain who is stored can't be shown to anybody.
        (UpgradeDescription,
            static () => Crew.Any(static member => member.Level > 1 || member is { RoomId: 0, CharacterDesign.IsCaptain: true }),
            CrewDescription),
        (DescripUpgradeBedroom,
            static () => HasLargerBedroom
                || My.Ship.Rooms.Any(static room => room is { RoomStatus: RoomStatus.Upgrading, RoomDesign.RoomType: RoomType.Bedroom }),
            TapUpgradeBedRoom),
        (WaitBedroomUpgrade, static () => HasLargerBedroom, WaitBedroomUpgrade),
        // Whoever waits for a bunk was hired all the same. While one is free, somebody is still to move in.
        (TapCrewButton, static () => Crew.Any(IsHiredAboard) || !Lessons.HasFreeBunk
            && Crew.Any(static member => member is { CharacterDesign.Rarity: not Rarity.Special }), TapRecruit),
        (CollectAchievementReward,
            static () => AchievementManager.Instance.GetAchievementList()
                .Exists(static own => own is { Collected: true, AchievementDesign.IsHidden: false }), CloseAchievementPanel),
        (PostAssigningCharacter, static () => HasGunner, HasJob),
        // Whoever has beaten a captain early learns to move power all the same, unless the larger ship comes first.
        (WantsLargerShip, static () => HasWonTwice
            && (My.ShipLevel >= 2 || Lessons.CanPayLargerShip || flags.Value.Told.Contains(WantsLargerShip)), WantsLargerShip),
    ];

    private static IEnumerable<OvRoom> Lasers => My.Ship.Rooms.Where(static room => room.RoomDesign is { RoomType: RoomType.Laser });

    private static IEnumerable<OvCharacter> Crew => My.Ship.Characters;

    private static bool HasLargerBedroom =>
        My.Ship.Rooms.Any(static room => room.RoomDesign is { RoomType: RoomType.Bedroom, Level: > 1 });

    private static bool HasGunner => Crew.Any(static member => IsNewcomer(member) && Jobs.IsGunner(member));

    /// <summary>The end phase has nothing left to show.</summary>
    public bool IsEndPhaseSatisfied => tutorialSkipped || (My.ShipLevel > LevelOfBasics ? !CanRunAITutorial : CurrentStep >= BasicsOver);

    /// <summary>The captain and those who came with the ship were never hired.</summary>
    public static bool IsHiredAboard(OvCharacter member) => member is { RoomId: not 0, CharacterDesign.Rarity: not Rarity.Special };

    /// <summary>True for whoever was hired, or for anybody when nobody is aboard who was.</summary>
    public static bool IsNewcomer(OvCharacter member) => IsHiredAboard(member) || !Crew.Any(IsHiredAboard);

    /// <summary>
    /// A newcomer stores no rooms, throws nobody out and buys no larger ship before the first battles are won. The lesson that comes
    /// next may wait for days until that ship can be paid; nothing else waits with it.
    /// </summary>
    public bool HoldsShip => tutorialing && CurrentStep < UpgradeShipTapShop && My.ShipLevel < 2 && !HasWonTwice;

    /// <summary>The battles of the first lessons are won.</summary>
    private static bool HasWonTwice => HasWon(missions: 2, rivals: 1);

    /// <summary>After a login: finds the step at which this player goes on.</summary>
    public void InitTutorialStatus()
    {
        if (IsVisit)
        {
            SwitchOffTutorial();
            return;
        }
        tutorialSkipped |= HasSkipped(UserStatus.SkippedTutorial);
        TellUnheard();
        CurrentStep = (TutorialStep)My.User.TutorialStatus;
        if (CurrentStep >= WantsLargerShip) flags.Value.Told.Add(WantsLargerShip);
        if (HasSkipped(UserStatus.SkippedTips)) LeaveTips();
        if (tutorialSkipped || My.ShipLevel > LastTaughtLevel)
        {
            LeaveTutorial();
            return;
        }
        FindStep();
        // After so many battles a player knows the rest. Those who have waited here for their larger ship hear it to the end.
        bool hasWaitedHere = flags.Value.Told.Contains(ShipHasGrown);
        if (CurrentStep < BasicsOver && My.ShipLevel >= 2 && HasWon(missions: 3, rivals: 2) && !hasWaitedHere) EndBasics();
    }

    /// <summary>Whoever has a larger ship built unasked needn't be shown how.</summary>
    public void LargerShipBegun()
    {
        if (CurrentStep is >= WantsLargerShip and < ShipIsBegun) CurrentStep = ShipIsBegun;
        StepComplete(ShipIsBegun);
    }

    /// <summary>Whoever attacks before a word is said about it is taught in the fight all the same.</summary>
    public void FirstFightBegun()
    {
        if (!tutorialing || CurrentStep >= TutorialStep.FirstBattleStart || Lessons.Of(TutorialStep.FirstBattleStart)?.IsPossible() != true)
            return;
        CurrentStep = TutorialStep.FirstBattleStart;
        BroadcastDoTutorial();
    }

    /// <summary>Whoever has won the second battle knows how to fight, however much of it they wanted to hear.</summary>
    public void FightWon()
    {
        if (!tutorialing || CurrentStep is < AdvancedBattleIntro or > WantsLargerShip) return;
        FadeOutTutorial();
        CurrentStep = WantsLargerShip;
        flags.Value.Told.Add(WantsLargerShip);
        Store(WantsLargerShip);
    }

    /// <summary>When the home scene is ready: goes on with what is left.</summary>
    public void LaunchTutorial()
    {
        if (IsVisit)
        {
            SwitchOffTutorial();
            return;
        }
        if (tutorialSkipped || My.ShipLevel > LastTaughtLevel) return;
        // A battle or a mission may have ended in any way, but the last lesson comes once.
        if (CurrentStep != TapOption) FindStep();
        if (CurrentStep >= LastTutorialStep || CurrentStep >= BasicsOver && !CanRunAITutorial) return;
        ChooseSite();
        StartTutorial();
    }

    /// <summary>Begins the lessons about orders, on a ship that has just got its command center.</summary>
    public void StartAITutorial()
    {
        if (IsVisit || tutorialSkipped || CurrentStep is < BasicsOver or >= OrdersOver
            || My.ShipLevel is <= LevelOfBasics or > LastTaughtLevel || !HasPupil) return;
        CurrentStep = BasicsOver;
        StartTutorial();
    }

    /// <summary>The server may have been away when the player learned something. On another device they may have learned more.</summary>
    private void TellUnheard()
    {
        Prefs kept = Stage.Platform.Prefs;
        // What a skipped tutorial leads to is stored with it.
        if (!tutorialSkipped) Store((TutorialStep)Math.Max(My.User.TutorialStatus, kept.GetInt(nameof(OvUser.TutorialStatus))));
        if (long.TryParse(kept.GetText(nameof(OvUser.TipStatus)), CultureInfo.InvariantCulture, out long tips)) StoreTips(tips);
    }

    private void FindStep()
    {
        RewindIncompleteTutorials();
        ForwardTutorial();
    }

    /// <summary>Whoever comes back to a room that is still being built finds it as they left it.</summary>
    private void ChooseSite()
    {
        if (Lessons.IsOfSite(CurrentStep + 1)) MainSceneUIManager.Instance?.RoomSelected(MainSceneController.Instance?.playerShipEntity
            ?.roomEntities.OfType<RoomMainEntity>().FirstOrDefault(static room => room.Room is { constructing: true }));
    }

    private void RewindIncompleteTutorials()
    {
        tutorialing = true;
        if (IsEndPhaseSatisfied) return;
        // Whoever has written their order leaves its menu as they like, and writes it once.
        if (CurrentStep >= BasicsOver) CurrentStep = My.User.TutorialStatus < (int)ConfirmAICommand ? BasicsOver : CloseAIMenu;
        else CurrentStep = Array.Find(checkpoints, first => CurrentStep >= first - 1) is > 0 and var first ? first - 1 : FirstLesson;
    }

    /// <summary>Passes over all steps that are done.</summary>
    private void ForwardTutorial()
    {
        if (IsEndPhaseSatisfied)
        {
            SwitchOffTutorial();
            if (CurrentStep < BasicsOver) CurrentStep = BasicsOver;
            return;
        }
        // A laser that is stored can't be bought again either.
        if (CurrentStep <= BattleIsWon)
            CurrentStep = !Lasers.Any() ? FirstLesson
                : Lasers.All(static room => room.RoomStatus == RoomStatus.Building) ? LaserIsBuilding : LaserStands;
        PassOverDeeds();
        ForwardToLargerShip();
    }

    private void PassOverDeeds()
    {
        foreach ((TutorialStep upTo, Func<bool> isDone, TutorialStep then) in deeds)
        {
            if (CurrentStep > upTo) continue;
            if (!isDone()) return;
            CurrentStep = then;
        }
    }

    private void ForwardToLargerShip()
    {
        if (My.ShipLevel >= 2)
        {
            // Whoever had it built early goes on where they were.
            if (CurrentStep is < BattleIsWon or >= WantsLargerShip and < ShipHasGrown) CurrentStep = ShipHasGrown;
        }
        else if (HasWonTwice && CurrentStep is >= WantsLargerShip and <= ShipHasGrown)
            CurrentStep = My.Ship.UpgradeShipDesignId != 0 ? ShipIsBegun : WantsLargerShip;
        if (HasWonTwice && CurrentStep is ExpGoodLuck or TapOption && My.User.HasUserRegisterAccount) CurrentStep = BasicsOver;
    }

    private static bool HasWon(int missions, int rivals) => My.User.CompletedMissionDesignIds.Count > 0
        && (BattleManager.Instance.SuccessfulMissionBattlesCount >= missions || BattleManager.Instance.SuccessfulPvPBattlesCount >= rivals);

    private void EndBasics()
    {
        CurrentStep = BasicsOver;
        Store(BasicsOver);
        SwitchOffTutorial();
    }

    /// <summary>Tells the server how far the player is, wherever they play next.</summary>
    private static void Store(TutorialStep step)
    {
        if (My.User.TutorialStatus == (int)step) return;
        My.User.TutorialStatus = (int)step;
        UserManager.Instance.UpdateTutorialStep(step);
    }
}
