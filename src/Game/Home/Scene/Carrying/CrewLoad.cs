using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>Somebody is led to another room, comes aboard from the inventory, or is thrown out.</summary>
public sealed class CrewLoad(CharacterEntity member) : HoveringLoad
{
    private RoomMainEntity? goal;
    private bool isThrownOut;

    private bool IsStored => member.CurrentRoom == null;

    /// <summary>Neither guests of the fleet's starbase nor the only helpers of a new captain can be thrown out.</summary>
    private static bool MayThrowOut => !My.Place.Berths.AreLent && !TutorialManager.Instance.HoldsShip;

    public override bool IsGone => CrewQuarters.HasLeft(member);

    public override void Drop()
    {
        Return();
        if (goal != null) CrewQuarters.Instance?.PlaceCrew(member, goal);
        else if (isThrownOut) CrewQuarters.Instance?.AskToFireCrew(member);
    }

    public override void Return()
    {
        if (IsStored) FadeCard(member, isInHand: false);
        else if (!IsGone) CharacterManager.Instance.ResetCrewPosition(member, Ship, doNotRandomize: true);
    }

    protected override SceneObject Show()
    {
        if (!IsStored)
        {
            (member as CharacterMainEntity)?.StopWander();
            member.Figure?.SetBorderState(true);
            return member.Object!;
        }
        // The card stays in the bar until they have a place.
        FadeCard(member, isInHand: true);
        CharacterEntity carried = CharacterManager.Instance.CreateNonStandardCrewNew(Highlight, member.Character!);
        carried.Figure?.SetBorderState(true);
        return carried.Object!;
    }

    /// <summary>Small rooms are no place for anybody.</summary>
    protected override Prospect HoverOver(RoomMainEntity? room)
    {
        goal = null;
        isThrownOut = false;
        if (room != null && room == member.CurrentRoom) return new(ProspectKind.Unchanged);
        if (room is not { Room: { } record, RoomDesign: { IsSingleGrid: false } design })
        {
            // Where nobody is dismissed, whoever is set down on armor just goes back.
            isThrownOut = MayThrowOut && (room == null || My.Place.Berths.Dismisses);
            if (room != null) return Prospect.Bad("Nobody can work here.".Translate());
            return Prospect.Bad(isThrownOut && My.Place.Berths.Dismisses ? "Fire Crew".Translate() : "");
        }
        goal = room;
        return CrewQuarters.Refuse(member.Character!, record) is { } refusal ? Prospect.Bad(refusal) : Prospect.Good(design.RoomName);
    }
}
