using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>Somebody leaves their room for the inventory, for the fleet, for the mixer, or for good.</summary>
public sealed partial class CrewQuarters
{
    private const string LendQuestion = "Send this crew on an expedition? Other members of your Fleet can use this crew for {LoanHours} hours.";

    public void StoreCharacterToInventory()
    {
        if (EntityPicture.Of<CharacterMainEntity>(Display.selectedObject) is not { Character: { } record } member
            || !FleetRights.Allow(HelmDeed.DeployCrew)) return;
        if (CrewPlaces.RefuseToLeave(My.Ship, record) is { } refusal)
        {
            AlertController.ShowError(refusal);
            return;
        }
        Display.Deselect();
        CharacterManager.Instance.MoveCharacterToRoom(record.CharacterId, 0, SimpleManager.ReloadAfter);
        SoundManager.Instance.PlaySound("Rooms_removed.ogg");
        TutorialManager.Instance.ShowTip(TutorialTip.RemoveCrew);
        LeaveRoom(member);
    }

    /// <summary>Asks whether the player wants to be rid of somebody.</summary>
    public void AskToFireCrew(CharacterEntity member)
    {
        if (member.Character is not { } record) return;
        string? refusal = My.Place.Berths.Dismisses
            ? CrewPlaces.RefuseToFire(My.Ship, record) : "You're not allowed to fire your crews at this time.".Translate();
        if (refusal != null)
        {
            AlertController.ShowAlert("Error".Translate(), refusal, isError: true);
            return;
        }
        OvResourceGroup refund = CrewGrowth.Refund(record.CharacterDesign?.Rarity ?? Rarity.None);
        SoundManager.Instance.PlaySound("error.ogg");
        AlertController.Ask(CrewTolls.Fire(My.Ship, record), $"<color=#ff2b2b>{"Fire Crew".Translate()}</color>",
            QuestionBeforeFiring(record, refund), () => FireCrew(member, record), countdown: Countdown);
    }

    public static string QuestionBeforeFiring(OvCharacter member, OvResourceGroup refund)
    {
        string question = "Would you like to fire \"{0}\" and get {1} {2} back?"
            .Translate(member.CharacterName, refund.quantity, refund.GetRewardName());
        return $"<color=orange>{question}</color>";
    }

    /// <summary>Takes somebody out of the crew. Their figure is left to the caller.</summary>
    public static void Dismiss(CharacterEntity member)
    {
        member.shipEntity?.characterEntities.Remove(member);
        member.CurrentRoom?.RemoveCrew(member);
    }

    /// <summary>Lent crew goes back to its owner, the player's own waits in the inventory.</summary>
    /// <param name="flies">The player sees them fly there; whose room is taken away is simply there.</param>
    public void LeaveRoom(CharacterEntity member, bool flies = true)
    {
        member.Figure?.RemovePetEntities();
        if (member.Character is { IsBorrowedCrew: true } && !My.Place.Berths.AreLent) member.RemoveDonatedCrew(true);
        else StoreCrew(member, flies);
    }

    /// <summary>The bar shows the member when their figure is gone. The fleet beams those who serve it.</summary>
    private static void StoreCrew(CharacterEntity member, bool flies = true)
    {
        if (member is not { Character: not null, Object: { } figure }) return;
        RoomEntity? room = member.CurrentRoom;
        (member as CharacterMainEntity)?.StopWander();
        member.Figure!.RevertParent();
        CharacterManager.Instance.StoreCharacter(member);
        room?.ReorderCrewPositions();
        room?.ResetCrewPositions();
        if (My.Place.Berths.AreLent || !member.Character.DeploymentExpired)
        {
            InventoryBar.Instance?.SetInventoryEnable(false);
            member.Figure.RunTeleportAnimation(destroy: true, null, static () => InventoryBar.Instance?.SetInventoryEnable(true));
        }
        else if (flies) Flights.Instance?.FlyToInventory(figure, InventoryBar.Instance!.characterInventoryIcon, figure.Destroy);
        else figure.Destroy();
    }

    /// <summary>Asks whether the member shall serve the fleet for a day.</summary>
    private void AskToLend(CharacterEntity member, RoomMainEntity council)
    {
        if (member.Character is not { } record) return;
        bool couldGo = record.IsOwnedByPlayer && !CrewPlaces.IsLastOnWatch(My.Ship, record);
        if (couldGo && !My.User.IsMember()) MoveCrewCheck(member, council);
        else AskToSendAway(member, council, CrewLeave.RefuseToLend(My.Ship, record), CrewTolls.Lend(record), "Expedition",
            LendQuestion.Translate(), () => DonateCrewToAlliance(record, member));
    }

    /// <summary>Lends somebody whom the player has chosen from a list. Whoever stays, stays where they are.</summary>
    public void AskToLend(OvCharacter record)
    {
        if (CrewLeave.RefuseToLend(My.Ship, record) is { } no) AlertController.ShowAlert(no.Title.Translate(), no.Message, isError: true);
        else AlertController.Ask(CrewTolls.Lend(record), "Expedition".Translate(), LendQuestion.Translate(),
            () => DonateCrewToAlliance(record,
                Home!.playerShipEntity!.characterEntities.Find(member => member.Id == record.CharacterId)));
    }

    /// <summary>The member waits in the inventory until the day is over.</summary>
    /// <param name="member">None for somebody who is there already.</param>
    private void DonateCrewToAlliance(OvCharacter record, CharacterEntity? member) =>
        AllianceManager.Instance.DonateCharacter(record.CharacterId, this.WaitThen(() =>
        {
            // What the server has changed of somebody who leaves their room comes later.
            record.DeploymentDate = My.Now;
            if (member == null) return;
            member.Figure?.PlayVoice(record.CharacterDesign?.ActionSoundFileId);
            if (!member.IsUI) StoreCrew(member);
        }));

    private void AskToBlend(CharacterEntity member, RoomMainEntity mixer)
    {
        if (member.Character is not { } record || mixer.OvMainRoom is not { } lounge) return;
        AskToSendAway(member, mixer, CrewLeave.RefuseToRetire(My.Ship, record, lounge), CrewTolls.Retire(record, lounge), "Blend",
            "Do you want to convert {0} into DNA? This can not be undone!".Translate(record.CharacterName),
            () => BlendCrewConfirmed(member, record, mixer), Countdown);
    }

    /// <summary>Somebody who may not go, or doesn't want to, takes a seat in the room.</summary>
    private void AskToSendAway(CharacterEntity member, RoomMainEntity room, Objection? refusal, Toll toll, string title,
        string question, Action send, float countdown = 0)
    {
        if (refusal is { } no) AlertController.ShowAlert(no.Title.Translate(), no.Message, isError: true, Stay);
        else AlertController.Ask(toll, title.Translate(), question, send, Stay, countdown);

        void Stay() => MoveCrewCheck(member, room);
    }

    private void BlendCrewConfirmed(CharacterEntity member, OvCharacter record, RoomMainEntity mixer)
    {
        CharacterManager.Instance.BlendCharacter(mixer.Id, record.CharacterId, this.WaitThen(() =>
        {
            SoundManager.Instance.PlaySound("Blend.ogg");
            SoundManager.Instance.PlaySound("ship/mixer");
            Dismiss(member);
            member.CharacterDie();
            member.Figure?.StartDestroyTimer(5);
        }));
    }

    /// <summary>The member stands there in gray until the server has agreed.</summary>
    private void FireCrew(CharacterEntity member, OvCharacter record)
    {
        SetGrey(true);
        CharacterManager.Instance.DeleteCharacter(record.CharacterId, this.WhileHere(ended =>
        {
            AlertController.ShowFailure(ended);
            if (!ended.Succeeded)
            {
                SetGrey(false);
                return;
            }
            if (record.RoomId != 0) Flights.Instance?.EjectCrew(member);
            Dismiss(member);
            member.Object?.Destroy();
            Display.selectionBlocker.Active = false;
        }));

        void SetGrey(bool isGrey)
        {
            member.Figure?.SetControlState(!isGrey);
            member.Figure?.SetPartsColor(isGrey ? new(0.5f, 0.5f, 0.5f) : Color.White);
        }
    }
}
