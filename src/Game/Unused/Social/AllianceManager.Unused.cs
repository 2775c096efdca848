/*
 * Asks the server for one alliance, reads alliances from XML, and passes fleet collections on to
 * the game's hooks. The two alliance parsers return what they read and store nothing here.
 */
namespace Orvane.Game.Social;

public sealed partial class AllianceManager
{
    public void GetAlliance(int allianceId, Action<Outcome<OvAlliance>>? endAction) =>
        Send(Request.Get("/AllianceService/GetAlliance").With("allianceId", allianceId).Authorized(), endAction,
            static reply => reply.Find<OvAlliance>());

    public void ParseUserFleetCollection(string xml) => GameHooks.Current.Keep(xml);

    /// <summary>Takes the place of all that were known.</summary>
    public void ParseUserFleetCollections(string xml)
    {
        // Emptied before the hook gets the text; in the other order, entries that the hook had
        // added would be lost.
        userFleetCollectionDict.Clear();
        GameHooks.Current.Keep(xml);
    }

    public OvAlliance? ParseAlliance(string xml) => OvObject.Deserialize<OvAlliance>(xml);
    public List<OvAlliance> ParseAlliances(string xml) => AllianceContainer.LoadFromText(xml).Alliances;
}
