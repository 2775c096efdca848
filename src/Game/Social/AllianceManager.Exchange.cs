using Orvane.Game.Places;

namespace Orvane.Game.Social;

/// <summary>What players and their fleet give each other: crew, goods, and a starbase.</summary>
public sealed partial class AllianceManager
{
    private const string BrokenReply = "XML Parse Error. Please check your Internet connection.";

    private readonly Dictionary<int, UserFleetCollection> userFleetCollectionDict = [];

    /// <summary>Lends a crew member to the fleet.</summary>
    public void DonateCharacter(int characterId, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/GiveCharacter").With("characterId", characterId).Authorized(), endAction);

    /// <summary>The crew that members have lent. Without a number to take it is all of it.</summary>
    public void DownloadAllianceDonatedCharacters(Action<Outcome<List<OvMainCharacter>>>? del, int allianceId, int skip, int take) =>
        Send(Request.Get("/AllianceService/ListCharactersGivenInAlliance").With("allianceId", allianceId).With("skip", skip)
            .With("take", take).Authorized().ForThisShip("/WebApi/AllianceService/ListCharactersGivenInAlliance"),
            del, static reply => reply.All<OvMainCharacter>(), "ListCharactersGivenInAlliance");

    /// <summary>The caller takes the guest aboard.</summary>
    public void BorrowCharacter(int characterId, Action<Outcome<OvMainCharacter>>? endAction) =>
        Send(Request.Post("/AllianceService/BorrowCharacter").With("characterId", characterId)
            .Authorized().ForThisShip("/WebApi/AllianceService/BorrowCharacter").WhenBroken(BrokenReply), endAction,
            static reply => reply.All<OvMainCharacter>().LastOrDefault());

    public void DonateItemsToAlliance(int itemId, int quantity, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/DonateItems").With("itemId", itemId).With("quantity", quantity).Authorized(), endAction);

    public void DonateRidudivToAlliance(int quantity, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/DonateRidudiv").With("quantity", quantity)
            .Signed("clientDateTime key", knowsNewScheme: false), endAction);

    /// <summary>Buys a starbase for the fleet. Paid with ridudiv, they also stand for the minerals and the gas that are missing.</summary>
    public void PurchaseAllianceStation(int shipDesignId, string shipName, CurrencyType currencyType, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/CreateStarbase").With("shipDesignId", shipDesignId).With("shipName", shipName)
            .With("currencyType", currencyType).Authorized().WhenBroken(BrokenReply), endAction);

    /// <summary>Uses a room of the starbase, as each member may once in a while.</summary>
    public void InteractWithStarbaseRoom(int roomId, Action<Outcome>? endAction) =>
        Send(Request.Post("/AllianceService/InteractWithStarbaseRoom").With("roomId", roomId).Signed("clientDateTime key"), endAction,
            static reply => reply.Keep());

    /// <summary>A printer of the starbase has something for the player.</summary>
    public bool HasPrint => userFleetCollectionDict.Values.Any(static print => print.ReadyDate < My.Now);

    /// <summary>What a room of the starbase holds ready for the player.</summary>
    public UserFleetCollection? GetUserFleetCollectionByRoomId(int roomId) => userFleetCollectionDict.GetValueOrDefault(roomId);

    public void Take(UserFleetCollection print) => userFleetCollectionDict[print.RoomId] = print;

    /// <summary>Who is changing the starbase now; only one member can. Somebody without an id when nobody is.</summary>
    public void GetCurrentStarbaseUser(int starbaseUserId, Action<Outcome<OvUser>>? endAction) =>
        Send(Request.Get("/AllianceService/GetControllingStarbaseUser").With("starbaseUserId", starbaseUserId).Authorized(), endAction,
            static reply => reply.Find<OvUser>() ?? new());
}
