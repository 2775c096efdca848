using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Scene.Effects;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship.Figures;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Battle.Scene;

/// <summary>What both ships look like while they fight: read from them once a picture.</summary>
public sealed partial class BattleSceneController
{
    private ShipSigns[] shipSigns = [];
    private RoomSigns[] roomSigns = [];
    private ShipBattleEntity[] ships = [];
    private bool hullFails;

    private void ShowShips()
    {
        ships = [attackingShipEntity!, defendingShipEntity!];
        foreach (ShipBattleEntity ship in ships)
        {
            bool isMirrored = ship.isFlipped;
            ShipFigure figure = ShipManager.ShowHull(ship, shipLayerNew, null);
            // Between its rooms, too, the player drags and zooms the view.
            figure.clickDetector!.AcceptsPointer = false;
            foreach (RoomEntity room in ship.roomEntities) RoomManager.ShowRoom(room, figure, RoomMouseEvent, createSmoke: false);
            for (int i = 0; i < ship.battleLifts.Count; i++)
            {
                OvRoom lowest = ship.battleLifts[i].Room;
                figure.ShowLift(ship.battleLifts[i], ship.CarOf(lowest.RoomDesignId, lowest.CurrentSkin), i, 1);
            }
            figure.SortRoomsSiblingOrder();
            foreach (CharacterEntity member in ship.characterEntities) ShowMember(member, figure.characterLayer!);
            if (isMirrored) ship.FlipShip();
            ship.PlacePicture();
            ship.ShowShip(showExterior: true, animateScale: true, GrowSeconds);
            foreach (PointerMoment moment in viewMoments)
                SharedManager.Instance.SetEventTrigger(figure.shipExterior!, moment, data => HullMouseEvent(ship, moment, data));
        }
        ShipBattleEntity own = BattleSceneUIManager.SideOf(ships[0], ships[1]);
        shipSigns = [.. ships.Select(ship => new ShipSigns(ship, ship == own))];
        roomSigns = [.. ships.SelectMany(ship => ship.roomEntities).OfType<RoomBattleEntity>()
            .Select(static room => new RoomSigns(room))];
    }

    private void RefreshShips()
    {
        MoveView();
        ShowAlarm();
        foreach (ShipSigns signs in shipSigns) signs.Refresh(Stage.Clock.Delta);
        foreach (RoomSigns signs in roomSigns) signs.Refresh(Stage.Clock.Delta);
        foreach (ShipBattleEntity ship in ships)
        {
            ship.PlacePicture();
            // Its drift begins with the first frame, in the middle: until then it would lie below, and hop there.
            if (Frames!.currentFrame <= 1) ship.Figure!.Box.Position = MiddleOf(ship);
            KeepToPixels(ship.Figure!.Box);
            foreach (LiftBattleEntity lift in ship.battleLifts) lift.PlacePicture();
            foreach (CharacterEntity member in ship.characterEntities)
                if (member is CharacterBattleEntity fighter) ShowPlace(fighter, ship);
        }
    }

    /// <summary>
    /// Lets a drifting ship move by whole pixels of the screen. Otherwise each of its rooms would reach the next pixel at another moment:
    /// they would tremble against each other, and in each frame some would have to be drawn anew.
    /// </summary>
    private void KeepToPixels(Box ship) =>
        ship.Position = ship.Position with { Y = gameCamera.ByPixels(ship.Position.Y, ship.WorldDepth) };

    /// <summary>
    /// The rim of the screen pulses once a hit has left little of either hull, until one has nothing left: also while its ship flees.
    /// </summary>
    private void ShowAlarm()
    {
        bool fails = Array.Exists(ships, static ship => ship.IsFailing && ship.Hp < ship.StartingHp)
            && Array.TrueForAll(ships, static ship => ship.Hp > 0);
        if (fails == hullFails || ships.Length == 0) return;
        hullFails = fails;
        CameraFXController effects = gameCamera.Object.Get<CameraFXController>()!;
        if (hullFails) effects.StartLowHealthIndicator();
        else effects.StopLowHealthIndicator();
    }

    /// <summary>Boarders stand on the other ship; those who joined in the middle of the fight have no figure yet.</summary>
    private void ShowPlace(CharacterBattleEntity member, ShipBattleEntity own)
    {
        SceneObject layer = (member.currentShip ?? own).Figure!.characterLayer!;
        if (member.Figure == null)
        {
            if (!member.IsAlive) return;
            ShowMember(member, layer);
            member.SwitchFacing(own.isFlipped);
        }
        else if (member.Object!.Parent != layer)
        {
            member.Figure.HideDialogPanel();
            member.Object.MoveTo(layer);
            member.Figure.pet?.MoveTo(layer);
            (member.Figure as CrewBattleFigure)?.ComeAboard();
            member.PlacePicture();
        }
    }

    private void ShowMember(CharacterEntity member, SceneObject layer)
    {
        CharacterManager.ShowCrew(member, layer, CrewMouseEvent);
        // Their card would cover the rooms that they can be sent to.
        member.Figure?.showsStats = false;
        (member.Figure as CrewBattleFigure)
            ?.TakeSide(member.shipEntity != BattleSceneUIManager.SideOf(attackingShipEntity!, defendingShipEntity!));
    }
}
