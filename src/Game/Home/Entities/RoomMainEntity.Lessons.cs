using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Entities;

/// <summary>What the tutorial says about rooms.</summary>
public partial class RoomMainEntity
{
    /// <summary>The root of the rooms that let a ship follow orders.</summary>
    public const int CommandCenter = 82;

    private bool TeachesOrders => FeatureManager.showAITutorial && RoomDesign?.RootRoomDesignId == CommandCenter;

    /// <summary>Call it once the room is seen.</summary>
    internal void AddLesson()
    {
        switch (RoomDesign?.RoomType)
        {
            case RoomType.Laser:
                PrepareLesson(TutorialStep.WaitMineral, TutorialType.Wait,
                    "This room will produce minerals. WAIT for a mineral to be produced.");
                break;
            case RoomType.Bedroom:
                PrepareLesson(TutorialStep.SelectBedRoom, TutorialType.Tap, "TAP the bedroom to select it.");
                break;
            case RoomType.Command when TeachesOrders && Room is { constructing: false }:
                TeachOrders();
                break;
        }
    }

    /// <summary>The room has just been finished.</summary>
    private void TellTutorial()
    {
        TutorialManager tutorial = TutorialManager.Instance;
        if (TeachesOrders && tutorial.CurrentStep is > TutorialStep.TapOption and < TutorialStep.EndAITutorial && Object != null)
        {
            TeachOrders();
            tutorial.StartAITutorial();
        }
        else if (Object?.Get<TutorialObject>() is { } lesson)
        {
            lesson.runCallTutorial();
            tutorial.StepComplete(TutorialStep.WaitConstruction);
            tutorial.StepComplete(TutorialStep.WaitBedroomUpgrade);
        }
    }

    private void TeachOrders() => PrepareLesson(TutorialStep.StartAITutorial, TutorialType.Wait,
        "You've built a Command Center!",
        "With a command center onboard, you can now automate your ship and crew using AI commands.",
        "AI automation is a powerful strategic tool that can give you a significant combat advantage when used correctly.").tapBlackPass = true;

    private TutorialObject PrepareLesson(TutorialStep step, TutorialType type, params string[] words)
    {
        TutorialObject lesson = Object!.GetOrAdd<TutorialObject>();
        lesson.tutorialSteps = [step];
        lesson.types = [type];
        lesson.des1 = [.. words];
        return lesson;
    }
}
