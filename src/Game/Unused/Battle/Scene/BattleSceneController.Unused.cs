/*
 * Reloads the player's data after a battle as a chain of callbacks: user, ship, items, rooms, room
 * actions, crew, crew actions, then EndSync. Each step starts the next only on success; a failure
 * goes to Retry, which repeats that step until the count in downloadFails runs out and an error
 * leads to a reload of the game. The order matters, since items, rooms and crew are put into
 * My.Ship after the ship step has set playerOvShip.
 */
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Battle.Scene;

/// <summary>
/// Fetches again all that the player owns, one thing after the other.
/// Nothing asks for it: what a battle has changed comes with its end.
/// </summary>
public sealed partial class BattleSceneController
{
    private const int MostFails = 3;

    private int downloadFails;
    private bool downloadingBattleData;

    public void EndBattleRedownloadUserData()
    {
        // A call while the flag is set does nothing, so two chains can't share downloadFails.
        if (downloadingBattleData) return;
        downloadFails = 0;
        downloadingBattleData = true;
        // No callback is passed for researches and achievements, so the chain neither waits for
        // them nor retries them.
        ResearchManager.Instance.DownloadResearches(null);
        AchievementManager.Instance.DownloadAchievements(null);
        CharacterManager.Instance.ClearCharacterCollection();
        DownloadUser();
    }

    /// <summary>Fetching the player and fetching the ship share their attempts.</summary>
    private void DownloadUser() => UserManager.Instance.GetCurrentUser(this.WhileHere(ended =>
    {
        if (ended.Succeeded) DownloadShip();
        else Retry(ended.Message, DownloadUser);
    }));

    private void DownloadShip() => ShipManager.Instance.DownloadShip(Then<OvShip>(ship =>
    {
        // The alliance is copied from My.User, which is why the user is fetched before the ship.
        OvUser user = My.User;
        ship.AllianceId = user.AllianceId;
        ship.AllianceName = user.AllianceName;
        ship.AllianceSpriteId = user.AllianceSpriteId;
        ShipManager.Instance.playerOvShip = ship as OvMainShip;
    }, DownloadItems, DownloadShip, renewsAttempts: false), My.User.Id);

    private void DownloadItems() =>
        ItemManager.Instance.DownloadItems(Then<List<OvMainItem>>(static items => items.ForEach(static item => My.Ship.AddItemToShip(item)),
            DownloadRooms, DownloadItems));

    private void DownloadRooms() => RoomManager.Instance.DownloadRooms(Then<Stack<OvMainRoom>>(static rooms =>
    {
        // A room that is already aboard keeps its present object; only unknown ids are added.
        foreach (OvMainRoom room in rooms)
            if (!My.Ship.HasRoom(room.RoomId)) My.Ship.AddRoom(room);
    }, DownloadRoomActions, DownloadRooms));

    private void DownloadRoomActions() => RoomManager.Instance.DownloadRoomActions(Then(DownloadCrew, DownloadRoomActions), My.Ship.ShipId);

    private void DownloadCrew() => CharacterManager.Instance.DownloadCharacters(Then<Stack<OvMainCharacter>>(static crew =>
    {
        My.Ship.OvMainCharacters.Clear();
        foreach (OvMainCharacter member in crew) My.Ship.OvMainCharacters.Add(member);
    }, DownloadCrewActions, DownloadCrew));

    private void DownloadCrewActions() =>
        CharacterManager.Instance.DownloadCharacterActions(Then(EndSync, DownloadCrewActions), My.Ship.ShipId);

    private Action<Outcome> Then(Action next, Action again) =>
        this.WhileHere(ended => GoOnOrRetry(ended, next, again, renewsAttempts: true));

    private Action<Outcome<T>> Then<T>(Action<T> take, Action next, Action again,
        bool renewsAttempts = true) where T : class => this.WhileHere<T>(ended =>
        {
            // The data is stored before the next step starts, so that step can build on it.
            if (ended.Succeeded) take(ended.Value);
            GoOnOrRetry(ended, next, again, renewsAttempts);
        });

    private void GoOnOrRetry(Outcome ended, Action next, Action again, bool renewsAttempts)
    {
        if (!ended.Succeeded)
        {
            Retry(ended.Message, again);
            return;
        }
        // The ship step skips this reset: if the user failed twice, ship and items together have
        // one retry left until the items succeed.
        if (renewsAttempts) downloadFails = 0;
        next();
    }

    private void Retry(string message, Action again)
    {
        // The first three failures repeat the step; the fourth finds the count at 3 and shows the
        // error.
        if (downloadFails++ < MostFails) again();
        else AlertController.ShowError(message, static () => GameController.ReloadGame());
    }
}
