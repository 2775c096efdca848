/*
 * Passes the loading and parsing of condition types and action types on to two separate tables,
 * conditions and actions. The check at the end searches the rows that conditions holds at that
 * moment, so it is false while there are none.
 */
namespace Orvane.Game.Ai;

public sealed partial class AIManager
{
    public void LoadConditionTypes(Action<Outcome>? handler) => conditions.Load(handler);
    public void DownloadConditionTypes(Action<Outcome>? handler) => conditions.Download(handler);
    public void ParseConditionTypes(string xml) => conditions.Parse(xml);
    public void ParseConditionType(string xml) => conditions.ParseRow(xml);
    public void LoadActionTypes(Action<Outcome>? handler) => actions.Load(handler);
    public void DownloadActionTypes(Action<Outcome>? handler) => actions.Download(handler);
    public void ParseActionTypes(string xml) => actions.Parse(xml);
    public void ParseActionType(string xml) => actions.ParseRow(xml);

    /// <summary>Somebody of that kind, or a room of that type, can be given a condition of that kind.</summary>
    public bool AreConditionsAvailable(int roomType, AIEntityType entityType, ConditionTypeCategory category,
        ConditionTypeParameter parameter)
    {
        // Any other kind gets no bit, so the mask test below fails for each design and the answer
        // is false.
        ConditionTypeAvailabilityMask kind = entityType switch
        {
            AIEntityType.Room => ConditionTypeAvailabilityMask.TargetRoom,
            AIEntityType.Character => ConditionTypeAvailabilityMask.TargetCharacter,
            _ => 0,
        };
        // One design must pass every test. The room type counts only for DeployCount, and 0 lets
        // any room pass: 5 needs a design for room type 5 there, but is ignored for other
        // parameters.
        return conditions.Rows.Exists(design => design.ConditionTypeCategory == category && design.ConditionTypeParameter == parameter
            && (parameter != ConditionTypeParameter.DeployCount || roomType == 0 || (int)design.RoomType == roomType)
            && design.IsAvailable && (design.ConditionTypeAvailability & (int)kind) != 0);
    }
}
