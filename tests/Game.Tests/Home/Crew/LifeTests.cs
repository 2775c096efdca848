using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew.Hiring;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tests.Home.Scene.Carrying;

namespace Orvane.Game.Tests.Home.Crew;

/// <summary>Whoever plays has nothing but a pointer.</summary>
public sealed class LifeTests
{
    [Fact]
    public void Somebody_is_hired_learns_gets_orders_and_retires_by_clicks_alone()
    {
        HomeVisit visit = new(shipLevel: 4, minerals: 6000);
        ShipHands hands = new(visit);
        hands.Game.ClickThrough("shopButton", "crewMenuButton", "buyButton");
        hands.Game.Run(8);
        int id = visit.Ask(static () => CrewDisplaySceneController.Instance!.Subject.Character.CharacterId);
        hands.Game.ClickThrough("crewPurchaseDoneButton");
        hands.Game.Run(5);

        RoomMainEntity gym = hands.Room(static room => room.RoomType == RoomType.Training);
        RoomMainEntity lounge = hands.Room(static room => room.RoomType == RoomType.Recycling);
        hands.Move(Member(), ShipHands.MiddleOf(gym.Object!));
        Assert.Equal(gym.Id, Stored().RoomId);

        hands.Choose(Member(), "characterTrainButton", "Argue With the Bag", "confirmTrainingButton");
        Assert.NotEqual(0, Stored().TrainingDesignId);
        // Whoever is learning stays.
        hands.Choose(Member());
        Assert.Equal((true, false), (hands.Game.IsShown("characterRushButton"), hands.Game.IsShown("characterRemoveButton")));
        visit.Do(static () => MainSceneUIManager.Instance!.Deselect());
        hands.Game.Skip(TimeSpan.FromHours(1));
        hands.Game.Run(2);
        hands.Choose(Member());
        hands.Game.Run(2);
        hands.Game.ClickThrough("closeButton");
        Assert.True(Stored() is { TrainingDesignId: 0, TrainingUsed: > 0 });

        // Some come with as many orders as the Command Center holds.
        hands.Choose(Member(), "characterAIButton", "deleteAllButton", "okButton", "newCommandButton",
            "condition-1", "condition-1", "action-51", "action-51", "sendButton", "closeButton");
        Assert.Equal(51, Stored().CharacterActions[^1].ActionTypeId);

        hands.Choose(Member(), "characterRemoveButton");
        hands.Game.Run(2);
        hands.Choose(lounge, "roomRecycleButton", "blendButton");
        hands.Game.Run(3);
        hands.Game.ClickThrough("okButton");
        Assert.DoesNotContain(visit.Player.All<OvMainCharacter>(), member => member.CharacterId == id);
        Assert.DoesNotContain(hands.Ship.OvShip!.Characters, member => member.CharacterId == id);
        Assert.DoesNotContain(hands.Game.Log, line => line.Level > LogLevel.Info);

        CharacterEntity Member() => hands.Ship.characterEntities.Single(member => member.Id == id);
        OvMainCharacter Stored() => visit.Player.Get<OvMainCharacter>(id);
    }
}
