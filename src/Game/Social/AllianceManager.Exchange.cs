using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Social;

/// <summary>What players and their fleet give each other: crew, goods, and a starbase.</summary>
public sealed partial class AllianceManager
{
    private readonly Dictionary<int, UserFleetCollection> userFleetCollectionDict = [];

    /// <summary>Lends a crew member to the fleet.</summary>
    public void DonateCharacter(int characterId, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/GiveCharacter").With("characterId", characterId).Authorised(), endAction, TakeDeeds);

    /// <summary>The crew that members have lent. Without a number to take it is all of it.</summary>
    public void DownloadAllianceDonatedCharacters(Action<Outcome<List<OvMainCharacter>>>? del, int allianceId, int skip, int take) =>
        Send(Request.Get("/AllianceService/ListCharactersGivenInAlliance").With("allianceId", allianceId).With("skip", skip)
            .With("take", take).Authorised().ForThisShip("/WebApi/AllianceService/ListCharactersGivenInAlliance"),
            del, static reply => reply.All<OvMainCharacter>());

    /// <summary>The caller takes the guest aboard.</summary>
    public void BorrowCharacter(int characterId, Action<Outcome<OvMainCharacter>>? endAction) =>
        Send(Request.Post("/AllianceService/BorrowCharacter").With("characterId", characterId)
            .Authorised().ForThisShip("/WebApi/AllianceService/BorrowCharacter"), endAction,
            static reply =>
            {
                reply.Each<OvMainItem>(Stow);
                TakeDeeds(reply);
                return reply.All<OvMainCharacter>().LastOrDefault();
            });

    public void DonateItemsToAlliance(int itemId, int quantity, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/DonateItems").With("itemId", itemId).With("quantity", quantity).Authorised(), endAction,
            TakeDeeds);

    public void DonateRidudivToAlliance(int quantity, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/DonateRidudiv").With("quantity", quantity).Signed("clientDateTime key"), endAction, reply =>
        {
            reply.Each<OvAlliance>(fleet => PlayerOvAlliance = fleet);
            TakeDeeds(reply);
        });

    /// <summary>Buys a starbase for the fleet. Paid with ridudiv, they also stand for the minerals and the gas that are missing.</summary>
    public void PurchaseAllianceStation(int shipDesignId, string shipName, CurrencyType currencyType, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/CreateStarbase").With("shipDesignId", shipDesignId).With("shipName", shipName)
            .With("currencyType", currencyType).Authorised(), endAction, reply =>
            {
                reply.Each<OvUser>(static buyer =>
                {
                    My.User.Credits = buyer.Credits;
                    My.User.TakeUpdateDate(buyer);
                });
                reply.Each<OvAlliance>(fleet => PlayerOvAlliance?.AllianceShipUserId = fleet.AllianceShipUserId);
                reply.Each<OvMainItem>(Stow);
            });

    /// <summary>Uses a room of the starbase, as each member may once in a while.</summary>
    public void InteractWithStarbaseRoom(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/InteractWithStarbaseRoom").With("roomId", roomId).Signed("clientDateTime key"), endAction,
            reply =>
            {
                reply.Each<OvMainCharacter>(CharacterManager.Instance.AddCharacter);
                reply.Each<OvMainItem>(Stow);
                reply.Each("UserFleetCollection", ParseUserFleetCollection);
                reply.Each<OvUser>(My.User.MapAllDataFromUser);
            });

    /// <summary>What a room of the starbase holds ready for the player.</summary>
    public UserFleetCollection? GetUserFleetCollectionByRoomId(int roomId) => userFleetCollectionDict.GetValueOrDefault(roomId);

    public void ParseUserFleetCollection(string xml)
    {
        if (OvObject.Deserialize<UserFleetCollection>(xml) is { } print) userFleetCollectionDict[print.RoomId] = print;
    }

    /// <summary>Replaces all that were known.</summary>
    public void ParseUserFleetCollections(string xml)
    {
        List<UserFleetCollection> all = UserFleetCollectionContainer.LoadFromText(xml).Records;
        userFleetCollectionDict.Clear();
        foreach (UserFleetCollection print in all) userFleetCollectionDict[print.RoomId] = print;
    }

    /// <summary>Who is changing the starbase now; only one member can. Somebody without an id when nobody is.</summary>
    public void GetCurrentStarbaseUser(int starbaseUserId, Action<Outcome<OvUser>>? endAction) =>
        Send(Request.Get("/AllianceService/GetControllingStarbaseUser").With("starbaseUserId", starbaseUserId).Authorised(), endAction,
            static reply => reply.Find<OvUser>() ?? new());

    private static void Stow(OvMainItem item)
    {
        if (ShipManager.IsHere(item)) My.ShipIfAny?.AddItemToShip(item);
    }

    /// <summary>What the player has given as a member, and since when they are one.</summary>
    private static void TakeDeeds(Reply reply) =>
        reply.Each<OvUser>(static told =>
        {
            OvUser user = My.User;
            user.AllianceJoinDate = told.AllianceJoinDate;
            user.AllianceSupplyDonation = told.AllianceSupplyDonation;
            user.TotalSupplyDonation = told.TotalSupplyDonation;
            user.CrewDonated = told.CrewDonated;
            user.CrewReceived = told.CrewReceived;
        });
}
