using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Carrying;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Selection;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>The player chooses somebody and finds them a place.</summary>
public sealed partial class CrewQuarters : HomePart<CrewQuarters>
{
    /// <summary>Somebody who is led there may leave the ship, for the fleet or for good.</summary>
    internal static bool LeadsAway(RoomDesign? room) => room != null && My.Place.Berths.Exits.Contains(room.RoomType);

    /// <summary>Null when somebody may be led to the room. The fleet takes them without a seat.</summary>
    internal static string? Refuse(OvCharacter member, OvRoom room) =>
        !LeadsAway(room.RoomDesign) ? CrewPlaces.Refuse(My.Ship, member, room)
        : room.RoomType == RoomType.Council ? null : CrewPlaces.RefuseSeat(My.Ship, member, room);

    /// <summary>Guests go home when their day is over, also while the player thinks about a place for them.</summary>
    internal static bool HasLeft(CharacterEntity member) => !member.IsUI && member.shipEntity?.characterEntities.Contains(member) != true;

    /// <summary>Hears the pointer for all crew members in the rooms.</summary>
    public void CrewInputEvent(SceneObject crew, PointerMoment type, PointerEvent data)
    {
        if (EntityPicture.Of<CharacterMainEntity>(crew) is not { Character: { } record, CurrentRoom: { } room } member) return;
        // Whoever stands in the lit room means that room.
        if (room is RoomMainEntity lit && Display.IsLedThere(lit, type)) return;
        bool isTraining = room.Room?.RoomType == RoomType.Training && record.TrainingDesignId != 0;
        bool isFree = !isTraining && record.IsAvailable;
        bool hasLearned = isTraining && record.TrainingEndDate < My.Now;
        // Players drag people without a click before.
        if (type == PointerMoment.DragStart && isFree && FleetRights.Has(HelmDeed.DeployCrew) && Display.selectedObject != crew
            && Display.IsForSelection(crew, PointerMoment.Click)) CrewSelected(member);
        // A merge can be hurried, so whoever comes out of it can be chosen. Others are left alone as long as they are busy.
        bool isMerging = !isTraining && room.Room?.RoomType == RoomType.Bedroom && type != PointerMoment.DragEnd;
        if (!isFree && !isMerging && !hasLearned && Display.selectedObject != null) return;
        bool wasChosen = Display.selectedObject == crew;
        if (!Display.IsForSelection(crew, type, data.Clicks))
        {
            if (wasChosen && Display.selectedObject == null) member.Figure?.PlayVoice(record.CharacterDesign?.ActionSoundFileId);
            return;
        }
        if (Display.selectedObject == crew)
        {
            // Two who are about to become one stay where they are.
            if (!isFree) Display.Deselect();
            else if (FleetRights.Has(HelmDeed.DeployCrew)) Display.hand.Take(new CrewLoad(member));
        }
        else if (hasLearned)
        {
            member.Figure?.PlayVoice(record.CharacterDesign?.TapSoundFileId);
            CrewGrowing.Instance?.OpenTrainingResultsMenu(member, TrainingEndKind.Finished);
        }
        else CrewSelected(member);
    }

    /// <summary>
    /// Somebody was led to a room. The fleet's council may send them on an expedition and the recycling room may mix them; to all others
    /// they simply go.
    /// </summary>
    public void PlaceCrew(CharacterEntity member, RoomMainEntity room)
    {
        if (member.Character is { } record && Refuse(record, room.Room!) is { } refusal)
            AlertController.ShowAlert("Error".Translate(), refusal, isError: true);
        else if (!LeadsAway(room.RoomDesign)) MoveCrewCheck(member, room);
        else if (room.RoomDesign!.RoomType == RoomType.Council) AskToLend(member, room);
        else AskToBlend(member, room);
    }

    private void CrewSelected(CharacterMainEntity member)
    {
        CrewFigure figure = member.Figure!;
        member.Figure?.PlayVoice(member.Character?.CharacterDesign?.TapSoundFileId);
        member.StopWander();
        figure.RevertParent();
        figure.SetBorderState(true);
        figure.ShowBubbleAnimation();
        Display.selectedCharacter = member;
        Display.Choose(member, new((float)member.Width, (float)member.Height),
            MainSceneUIManager.PlaceOnShip(figure.Object), isFramed: false);
        Display.OpenSelectionMenu(member.Character!.CharacterName, () => CrewOptions.Of(member), seconds: 0.2f);
        TutorialManager.Instance.StepComplete(TutorialStep.SelectCharacterForAssigningJob);
    }

    /// <summary>The ship shows the move at once.</summary>
    private void MoveCrewCheck(CharacterEntity member, RoomMainEntity room)
    {
        if (member.Character is not { } record || Home?.playerShipEntity is not { } ship || HasLeft(member)) return;
        if (CrewPlaces.Refuse(My.Ship, record, room.Room!) is { } refusal)
        {
            AlertController.ShowAlert("Error".Translate(), refusal, isError: true);
            return;
        }
        CharacterManager.Instance.MoveCharacterToRoom(record.CharacterId, room.Id, SimpleManager.ReloadAfter);
        member.Figure?.PlayVoice(record.CharacterDesign?.ActionSoundFileId);
        CharacterManager.Instance.MoveCrewToRoom(member, room, ship);
        if (room.RoomDesign is { RoomType: RoomType.Laser }) TutorialManager.Instance.StepComplete(TutorialStep.DragCharacterToLaserRoom);
    }
}
