using System.Numerics;
using Orvane.Game.Tests.Home.Scene.Carrying;

namespace Orvane.Game.Tests.Home.Scene.Selection;

public sealed class SelectionMenuTests
{
    [Fact]
    public void A_button_stays_under_the_pointer_while_it_says_why_it_will_not_work()
    {
        const string Refusal = "Somebody is asleep in there, somebody else is reading to them, and nobody wants to be the one who moves the bed.";
        HomeVisit visit = new();
        visit.Do(() => visit.Home.uiManager.selectionMenu.Show(visit.Home.playerShipEntity!.roomEntities[0].Object!, "Reactor",
            static () => [new("storeButton", "ui/icon/store", "Store", static () => { }) { Refusal = Refusal }]));
        visit.Game.Run(1);
        Vector2 place = ShipHands.MiddleOf(visit.Game.Named("storeButton"));
        visit.Game.Stage.Pointer.Set(place, isDown: false);
        visit.Game.Run(0.1f);
        Assert.Equal((Refusal, place), (visit.Game.TextOf("refusalText"), ShipHands.MiddleOf(visit.Game.Named("storeButton"))));
    }
}
