/*
 * Yields the buttons for a selected crew member, in the order in which they are offered. A member
 * who is not available gets the rush button alone. For others the profile comes first, then
 * training if they are in a gym, then either rushing that training or leaving the room, and orders
 * last if the ship has a command room. The handlers belong to other parts of the home scene, whose
 * instances must exist once the options are enumerated.
 */
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Menus;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Store;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Scene.Selection;

/// <summary>What the player can do with a crew member in a room.</summary>
internal static class CrewOptions
{
    public static IEnumerable<SelectionOption> Of(CharacterMainEntity member)
    {
        if (member.Character is not { } record) yield break;
        if (!record.IsAvailable)
        {
            // Two are about to become one: that can only be hurried.
            yield return Rush(record.AvailableDate, mayBoost: false);
            yield break;
        }
        yield return Profile(member, record);
        // Borrowed crew do not count as being in the gym, so even in a training room they get no
        // training button and keep the one for leaving.
        bool isInGym = member.CurrentRoom?.Room is { RoomType: RoomType.Training, RoomStatus: RoomStatus.Normal } && !record.IsBorrowedCrew;
        bool isTraining = isInGym && record.TrainingDesignId != 0;
        if (isInGym)
            yield return new("characterTrainButton", "ui/icon/clock", (isTraining ? "Progress" : "Train").Translate(),
                CrewGrowing.Instance!.SelectionTrainingButtonClicked);
        // Whoever is learning stays.
        yield return isTraining ? Rush(record.TrainingEndDate, mayBoost: true) : Remove(record);
        if (My.Ship.HasRoomOfType(RoomType.Command))
            yield return new("characterAIButton", "ui/icon/mission", "Orders".Translate(), HomeMenus.Instance!.ShowAIMenu);
    }

    private static SelectionOption Remove(OvCharacter record)
    {
        // Where the berths are lent, borrowed crew are stored like the player's own. Both labels
        // lead to the same handler.
        bool isGuest = record.IsBorrowedCrew && !My.Place.Berths.AreLent;
        return new("characterRemoveButton", isGuest ? "ui/icon/ship" : "ui/icon/store",
            (isGuest ? "Send home" : "Store crew").Translate(), CrewQuarters.Instance!.StoreCharacterToInventory)
        {
            Refusal = CrewPlaces.RefuseToLeave(My.Ship, record) ?? "",
        };
    }

    private static SelectionOption Profile(CharacterMainEntity member, OvCharacter record)
    {
        // The button opens the same menu either way; gas is compared with the cost only when a
        // level can be gained.
        bool canLevelUp = member.OvMainCharacter is { CanLevelUp: true } && !record.IsBorrowedCrew;
        return new("characterProfileButton", "", (canLevelUp ? "Level Up" : "Profile").Translate(),
            CrewGrowing.Instance!.OpenCharacterProfileMenu)
        {
            Sprite = SpriteManager.GetSpriteByKey(canLevelUp ? "buttonIcon_Upgrade" : "buttonIcon_Profile"),
            IsGuided = GuideController.Instance.IsAbout(record.CharacterDesignId),
            IsTooExpensive = canLevelUp && My.Ship.TotalGas < CrewGrowing.LevelUpCost(record),
        };
    }

    /// <summary>
    /// Below a price of 1, or with a ready gauge where mayBoost allows it, the button says "Rush"
    /// and shows no price. At a price of 12 without a gauge it reads 12, and 11 Ridudiv make it too
    /// expensive.
    /// </summary>
    private static SelectionOption Rush(DateTime end, bool mayBoost)
    {
        int price = Prices.GetSpeedUpCostWithConstructionTime((end - My.Now).TotalSeconds);
        bool hasGauge = mayBoost && BoostGaugeUI.Ready != null;
        return price < 1 || hasGauge
            ? new("characterRushButton", "", "Rush".Translate(), CrewGrowing.Instance!.RushCharacterClicked)
                { Sprite = SpriteManager.GetSpriteByKey(hasGauge ? "GaugeRushIcon" : "FreeRushButton") }
            : new("characterRushButton", "", price.ToWholeString(), CrewGrowing.Instance!.RushCharacterClicked)
                { Sprite = RewardExtensions.RidudivSign, IsTooExpensive = My.Purse.Ridudiv < price };
    }
}
