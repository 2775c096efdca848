using System.Collections.Frozen;
using System.Diagnostics.CodeAnalysis;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tutorial.Guide;

/// <summary>
/// Leads the player to an achievement, from one <see cref="GuideEvent"/> to the next. What can be a step registers itself while
/// it is there, so the arrow finds it whenever its menu opens.
/// </summary>
public sealed class GuideController : Singleton<GuideController>
{
    private static readonly FrozenDictionary<GuideType, GuideEvent[]> ways = new Dictionary<GuideType, GuideEvent[]>
    {
        [GuideType.BuyRoom] = [GuideEvent.ShopButtonClicked, GuideEvent.ShopRoomCategoryClicked, GuideEvent.ShopItemClicked,
            GuideEvent.ShopItemBuyButtonClicked],
        [GuideType.BuyCharacter] = [GuideEvent.ShopButtonClicked, GuideEvent.ShopCrewCategoryClicked, GuideEvent.ShopItemClicked,
            GuideEvent.ShopItemBuyButtonClicked],
        [GuideType.UpgradeRoom] = [GuideEvent.RoomSelected, GuideEvent.ProfileButtonClicked, GuideEvent.ProfileUpgradeButtonClicked,
            GuideEvent.ShopUpgradeButtonClicked],
        [GuideType.UpgradeCharacter] = [GuideEvent.CrewSelected, GuideEvent.ProfileButtonClicked, GuideEvent.ProfileUpgradeButtonClicked],
        [GuideType.BuyShip] = [GuideEvent.ShopButtonClicked, GuideEvent.ShopShipCategoryClicked, GuideEvent.ShopUpgradeButtonClicked],
        [GuideType.PVP] = [GuideEvent.MissionButtonClicked, GuideEvent.PVPButtonClicked],
        [GuideType.StartGuide] = [GuideEvent.LadderButtonClicked, GuideEvent.LadderAchievementButtonClicked,
            GuideEvent.AchievementGuideButtonClicked],
    }.ToFrozenDictionary();

    private readonly Dictionary<GuideEvent, GuideObject> registeredObjects = [];
    private GuideCanvas? canvas;
    private AchievementDesign? currentAchievementGuide;
    private GuideType type;
    private GuideEvent currentGuideEvent;

    /// <summary>The guide points at nothing.</summary>
    public bool guideDisabled { get; set; }

    /// <summary>
    /// What the arrow shall point at now, if it is there and the player can still reach the goal. Nobody is hired while others wait for
    /// the bunk.
    /// </summary>
    internal SceneObject? Target => guideDisabled || !My.Place.Standing.Learns ? null
        : type == GuideType.BuyCharacter && InventoryBar.Boarders > 0 ? InventoryBar.Instance?.WayAboard
        : registeredObjects.GetValueOrDefault(currentGuideEvent) is { } step
        && (currentAchievementGuide == null || LeadsOn(currentAchievementGuide)) ? step.Object : null;

    /// <summary>True while the arrow is to be seen there, so that whatever lies around can give way to it.</summary>
    public bool IsPointingAt(GuideEvent step) => currentGuideEvent == step && canvas is { arrow.Active: true };

    /// <summary>Begins with the first step that the achievement asks for. Nobody is hired aboard before they have a bunk.</summary>
    public void StartGuide(AchievementDesign design)
    {
        currentAchievementGuide = design.GuideType == GuideType.BuyCharacter && !Lessons.HasFreeBunk ? WayToBunks() ?? design : design;
        StartGuide(currentAchievementGuide.GuideType);
    }

    /// <summary>Null when the bunk rooms are as large as this ship can have them.</summary>
    private static AchievementDesign? WayToBunks() => My.Ship.Rooms
        .Where(static room => room is { RoomStatus: RoomStatus.Normal, RoomDesign.RoomType: RoomType.Bedroom })
        .Select(static room => new AchievementDesign
        {
            GuideType = GuideType.UpgradeRoom, GuideArgument = room.RoomDesign!.RootRoomDesignId,
            AchievementGoal = room.RoomDesign.Level + 1,
        }).FirstOrDefault(Instance.CanAchieveGuide);

    public void StartGuide(GuideType type)
    {
        this.type = type;
        currentGuideEvent = GuideEvent.None;
        if (type is GuideType.UpgradeRoom or GuideType.UpgradeCharacter) MainSceneController.Instance?.playerShipEntity?.AddGuideObjects();
        ToggleGuideEvent(GuideEvent.None, forceToggle: false);
        Arrow.Hide();
    }

    /// <summary>Goes on if the guide waits for this event, or is made to.</summary>
    public void ToggleGuideEvent(GuideEvent guideEvent, bool forceToggle)
    {
        if (type == GuideType.None || guideEvent != currentGuideEvent && !forceToggle) return;
        GuideEvent[] way = ways[type];
        int next = Array.IndexOf(way, guideEvent) + 1;
        // Nothing is ever registered for the end.
        currentGuideEvent = guideEvent == GuideEvent.None || next is > 0 && next < way.Length ? way[next] : GuideEvent.End;
        HideGuide();
    }

    public void EndGuide()
    {
        currentAchievementGuide = null;
        type = GuideType.None;
        currentGuideEvent = GuideEvent.None;
        HideGuide();
    }

    /// <summary>Hides the arrow until its target can be touched again; the guide goes on.</summary>
    public void HideGuide() => canvas?.Hide();

    /// <summary>Points at something outside of any guide.</summary>
    public void ForceArrowTarget(SceneObject target) => Arrow.Force(target);

    /// <summary>False without a guide, and for one that leads to no achievement.</summary>
    public bool GetCurrentGuideAchievementDesign([NotNullWhen(true)] out AchievementDesign? design)
    {
        design = currentAchievementGuide;
        return design != null;
    }

    /// <summary>The running guide leads to what this room or member of the crew can become.</summary>
    public bool IsAbout(int designId) => currentAchievementGuide?.GuideArgument == designId;

    public GuideType GetCurrentGuideType() => type;

    /// <summary>The player can do now what the achievement asks.</summary>
    public bool CanAchieveGuide(AchievementDesign achievementDesign)
    {
        RoomManager rooms = RoomManager.Instance;
        return achievementDesign.GuideType switch
        {
            GuideType.BuyRoom =>
                rooms.GetRoomDesignById(achievementDesign.GuideArgument) is { } room && rooms.IsRoomBuildable(room),
            GuideType.UpgradeRoom =>
                rooms.GetRoomDesignById(achievementDesign.GuideArgument) is { } room
                && rooms.IsRoomUpgradableToLevel(room, achievementDesign.AchievementGoal),
            _ => true,
        };
    }

    /// <summary>There is still something to be ordered for it: an arrow to a closed button helps nobody.</summary>
    public bool LeadsOn(AchievementDesign goal) => CanAchieveGuide(goal) && goal.GuideType switch
    {
        // The way would end with the question what their haste costs.
        GuideType.BuyRoom or GuideType.UpgradeRoom when Builders.CostRidudiv => false,
        GuideType.BuyRoom => RoomManager.Instance.GetRoomDesignById(goal.GuideArgument) is { } room
            && RoomManager.Instance.GetNumberOfRoomsAvailableToPurchase((int)room.CategoryType, My.Ship, other => other == room) > 0
            // Without any mine one gets nowhere, so that one's card tells how to make place.
            && (RoomSites.BestFor(My.Ship, room) != null || room == RoomManager.Instance.FirstMine),
        GuideType.BuyShip => My.Ship.UpgradeShipDesignId == 0 && !TutorialManager.Instance.HoldsShip,
        GuideType.UpgradeRoom => !IsUpgrading(room => room.RootRoomDesignId == goal.GuideArgument),
        // Somebody new would find no bunk before.
        GuideType.BuyCharacter => Lessons.HasFreeBunk
            || !Builders.CostRidudiv && !IsUpgrading(static room => room.RoomType == RoomType.Bedroom),
        _ => true,
    };

    private static bool IsUpgrading(Func<RoomDesign, bool> isMeant) => My.Ship.Rooms.Any(room =>
        room is { RoomStatus: RoomStatus.Upgrading, RoomDesign: { } design } && isMeant(design));

    /// <summary>The last object that was registered for an event counts.</summary>
    internal void RegisterGuideObject(GuideObject step) => registeredObjects[step.GuideEvent] = step;

    internal void DeRegisterGuideObject(GuideObject step)
    {
        if (registeredObjects.GetValueOrDefault(step.GuideEvent) == step) registeredObjects.Remove(step.GuideEvent);
    }

    /// <summary>The guide's arrow, which stays through all scenes.</summary>
    private GuideCanvas Arrow =>
        canvas.Exists() ? canvas : canvas = Stage.Templates.Create("GuideCanvas", Stage.Scenes.Lasting).Get<GuideCanvas>()!;
}
