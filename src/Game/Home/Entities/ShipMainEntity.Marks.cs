using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Crew;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Home.Entities;

/// <summary>What the tutorial and the guide say about the crew and the rooms.</summary>
public sealed partial class ShipMainEntity
{
    /// <summary>The last is how many the smallest command center remembers.</summary>
    private const int LevelForOrders = 4, FewestOrders = 4;

    private bool hasShownOrders;

    /// <summary>Marks the rooms or the crew that the running guide asks for.</summary>
    public void AddGuideObjects()
    {
        if (!GuideController.Instance.GetCurrentGuideAchievementDesign(out AchievementDesign? guide)) return;
        IEnumerable<GameEntity> wanted = guide.GuideType switch
        {
            GuideType.UpgradeRoom => roomEntities.Where(room =>
                room.Room is { RoomStatus: not RoomStatus.Inventory } && room.RoomDesign?.RootRoomDesignId == guide.GuideArgument),
            GuideType.UpgradeCharacter => characterEntities.Where(member =>
                member.Character is { RoomId: not 0 } record && record.CharacterDesignId == guide.GuideArgument),
            _ => [],
        };
        foreach (GameEntity entity in wanted)
            if (entity.Object is { } picture)
                picture.GetOrAdd<GuideObject>().GuideEvent = guide.GuideType == GuideType.UpgradeRoom
                    ? GuideEvent.RoomSelected : GuideEvent.CrewSelected;
    }

    /// <summary>Whoever came aboard since home was loaded can be taught, too, or takes the place of somebody who has left.</summary>
    public void FindPupils()
    {
        hasShownOrders = characterEntities.Exists(static member =>
            member.Object?.Get<TutorialObject>()?.tutorialSteps is [TutorialStep.TapAICrew]);
        foreach (CharacterEntity member in characterEntities)
        {
            if (member.Character is not { } record) continue;
            TutorialObject? lesson = member.Object?.Get<TutorialObject>();
            if (lesson == null) InitializeInRoom(record, member);
            // Until somebody new came, anybody stood for them.
            else if (lesson.tutorialSteps is [TutorialStep.SelectCharacterForAssigningJob, ..] && !TutorialManager.IsNewcomer(record))
                lesson.Destroy();
        }
    }

    /// <summary>New captains learn what their crew is for.</summary>
    internal override void InitializeInRoom(OvCharacter record, CharacterEntity member)
    {
        base.InitializeInRoom(record, member);
        if (member.Object is not { } figure) return;
        TutorialStep step = TutorialManager.Instance.CurrentStep;
        bool isExperienced = My.ShipLevel >= LevelForOrders;
        if (step < TutorialStep.EndPhase)
        {
            if (record.CharacterDesign is { IsCaptain: true }) TellOfCaptain(figure.Add<TutorialObject>());
            else if (TutorialManager.IsNewcomer(record) && LasersFor(record) is { Count: > 0 } lasers)
                TellOfJobs(figure.Add<TutorialObject>(), lasers);
        }
        else if (isExperienced && !hasShownOrders && CanBeGivenOrder(record))
        {
            hasShownOrders = true;
            TellOfOrders(figure.Add<TutorialObject>());
        }
    }

    /// <summary>Whoever has few orders can be given one more as soon as there is a command center.</summary>
    public static bool CanBeGivenOrder(OvCharacter member) => member is { IsAvailable: true, IsOwnCrewNotDonated: true }
        && (member.CharacterActions.Count < FewestOrders || !member.AICommandLimitReached);

    private static void TellOfCaptain(TutorialObject lesson)
    {
        lesson.tutorialSteps = [TutorialStep.SelectUpgradeCharacter, TutorialStep.UpgradeDescription, TutorialStep.CrewDescription];
        lesson.types = [TutorialType.Tap, TutorialType.Wait, TutorialType.Wait];
        lesson.des1 = ["Look! You've gained enough experience to level up. SELECT your captain now to do so."];
        lesson.des2 = ["Nice! You're now a level 2 star capt'n."];
        lesson.des3 = ["Crews are super awesome. They can enhance your ship, repair rooms, and even battle with enemy crew."];
        lesson.tapBlackPass = true;
    }

    private List<SceneObject> LasersFor(OvCharacter member) =>
        [.. Jobs.LasersFor(member).Select(laser => roomEntities.Find(room => room.Id == laser.RoomId)?.Object).OfType<SceneObject>()];

    private static void TellOfJobs(TutorialObject lesson, List<SceneObject> lasers)
    {
        lesson.tutorialSteps =
            [TutorialStep.SelectCharacterForAssigningJob, TutorialStep.DragCharacterToLaserRoom, TutorialStep.PostAssigningCharacter,
                TutorialStep.PostAssigningCharacter2];
        lesson.types = [TutorialType.Tap, TutorialType.Drag, TutorialType.Wait, TutorialType.Wait];
        lesson.des1 = ["TAP your new crew to select it."];
        lesson.des2 = ["DRAG the crew to the mining lazer room."];
        lesson.des3 = ["By placing the crew in the weapon room it automatically becomes a gunner."];
        lesson.des4 = ["This crew member will now improve weapon reload speed, and repair the room in battle! TAP to continue."];
        if (Lessons.HasFreeLevels)
            lesson.des4.Add(
                "Whoever has an arrow has learned something, too. CLICK them: their first level is free. With some it shows later.");
        lesson.references = lasers;
        lesson.tapBlackPass = true;
    }

    private static void TellOfOrders(TutorialObject lesson)
    {
        lesson.tutorialSteps = [TutorialStep.TapAICrew];
        lesson.types = [TutorialType.Tap];
        lesson.des1 = ["Let's go through an example now. Tap on a crew member to continue."];
        lesson.panToObject = true;
    }
}
