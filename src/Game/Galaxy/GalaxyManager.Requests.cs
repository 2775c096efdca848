namespace Orvane.Game.Galaxy;

/// <summary>What the player does on the map. Whatever a reply brings is the player's before anybody hears of the end.</summary>
public sealed partial class GalaxyManager
{
    private const string Marker = "starSystemMarkerId clientDateTime accessToken key";

    /// <summary>Markers that the reply no longer lists stay.</summary>
    public void DownloadMarkerData(Action<Outcome>? handler) =>
        Send(Request.Get("/GalaxyService/ListStarSystemMarkersAndUserMarkers").Authorized(), handler, static reply => reply.Keep(),
            "ListStarSystemMarkersAndUserMarkers");

    /// <summary>Sets off, or turns back to the next star.</summary>
    public void GoToSystem(int starSystemId, Action<Outcome>? endAction) =>
        Send(Request.Post("/GalaxyService/GoTo").With("starSystemId", starSystemId).Signed("clientDateTime starSystemId accessToken key"),
            endAction);

    public void SpeedUpTravelling(Action<Outcome>? endAction) =>
        Send(Request.Post("/GalaxyService/SpeedUpTravelling").Signed("clientDateTime accessToken key"), endAction);

    public void SpeedUpExploring(int userStarSystemId, Action<Outcome>? endAction) => Send(Request.Post("/GalaxyService/SpeedUpExploring")
        .With("userStarSystemId", userStarSystemId).Signed("userStarSystemId clientDateTime accessToken key"), endAction);

    /// <summary>Takes what waits at a marker.</summary>
    public void CollectMarker(int starSystemMarkerId, Action<Outcome<List<OvSystemMarker>>>? endAction) =>
        AskMarker("/GalaxyService/CollectMarker2", starSystemMarkerId, endAction);

    /// <summary>Asks where a traveling marker has gone.</summary>
    public void UpdateMarkerMovement(int starSystemMarkerId, Action<Outcome<List<OvSystemMarker>>>? endAction) =>
        AskMarker("/GalaxyService/UpdateMarkerMovement", starSystemMarkerId, endAction);

    public void SpeedUpMining(int starSystemMarkerId, Action<Outcome<List<OvSystemMarker>>>? endAction) =>
        AskMarker("/GalaxyService/SpeedUpMining", starSystemMarkerId, endAction);

    /// <summary>Tells that the mission at a marker is done.</summary>
    public void CheckMarker(int starSystemMarkerId, Action<Outcome<List<OvSystemMarker>>>? endAction) =>
        AskMarker("/GalaxyService/CheckMarker", starSystemMarkerId, endAction);

    /// <summary>Buys a merchant's offer, by its index. What was bought is the player's before the end action runs.</summary>
    public void PurchaseFromMarker(int starSystemMarkerId, int argument, string purchaseItemString, bool ridudivConversion,
        Action<Outcome<List<OvSystemMarker>>>? endAction) =>
        Send(Request.Post("/GalaxyService/PurchaseFromMarker3").With("starSystemMarkerId", starSystemMarkerId)
            .With("argument", argument).With("ridudivConversion", ridudivConversion).With("purchaseItemString", purchaseItemString)
            .Authorized(), endAction, static reply => reply.All<OvSystemMarker>());

    /// <summary>Takes what the player's explorers have found.</summary>
    public void CollectExplorationReward(int missionDesignId, Action<Outcome<OvMissionEvent>>? endAction) =>
        Send(Request.Post("/MissionService/CollectExplorationReward").With("missionDesignId", missionDesignId)
            .Signed("clientDateTime missionDesignId accessToken key"), endAction, static reply => reply.All<OvMissionEvent>().LastOrDefault());

    private void AskMarker(string path, int starSystemMarkerId, Action<Outcome<List<OvSystemMarker>>>? endAction) =>
        Send(Request.Post(path).With("starSystemMarkerId", starSystemMarkerId).Signed(Marker), endAction,
            static reply => reply.All<OvSystemMarker>(), path);
}
