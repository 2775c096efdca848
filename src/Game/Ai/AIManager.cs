namespace Orvane.Game.Ai;

/// <summary>The conditions and actions of which the orders of rooms and crew are made, and the orders that were copied.</summary>
public sealed partial class AIManager : DesignManager<AIManager>
{
    private readonly DesignTable<ConditionTypeDesign> conditions;
    private readonly DesignTable<ActionTypeDesign> actions;

    public AIManager()
    {
        conditions = Table("ConditionTypes", ConditionTypeContainer.LoadFromText, all => all.ConditionTypeContainer,
            design => design.ConditionTypeId);
        actions = Table("ActionTypes", ActionTypeContainer.LoadFromText, all => all.ActionTypeContainer, design => design.ActionTypeId);
    }

    /// <summary>Whose orders can be pasted: the records themselves, not copies.</summary>
    public OvCharacter? CopiedOvCharacter { get; set; }

    public OvRoom? CopiedOvRoom { get; set; }
    public OvItem? CopiedItem { get; set; }

    public List<ConditionTypeDesign> GetConditionTypeList() => [.. conditions.Rows];
    public List<ActionTypeDesign> GetActionTypeList() => [.. actions.Rows];
    public ConditionTypeDesign? GetConditionTypeByID(int conditionTypeId) => conditions.Find(conditionTypeId);
    public ActionTypeDesign? GetActionTypeByID(int actionTypeId) => actions.Find(actionTypeId);

    /// <summary>Whether there is a condition of that kind for a room of that type, or for crew, whose room type is 0.</summary>
    public bool AreConditionsAvailable(int roomType, AIEntityType entityType, ConditionTypeCategory category,
        ConditionTypeParameter parameter) =>
        conditions.Rows.Exists(design => design.ConditionTypeCategory == category && design.ConditionTypeParameter == parameter
            && AiOffer.IsFor(design, (RoomType)roomType, entityType));

    public void CopyCharacterActions(OvCharacter character) => CopiedOvCharacter = character;
    public void CopyRoomActions(OvRoom room) => CopiedOvRoom = room;
    public void CopyAIBookItem(OvItem item) => CopiedItem = item;

    public void ClearCopyAI()
    {
        CopiedOvCharacter = null;
        CopiedOvRoom = null;
        CopiedItem = null;
    }

    public void LoadConditionTypes(OvsDownloadCompletionHandler? handler) => conditions.Load(handler);
    public void DownloadConditionTypes(OvsDownloadCompletionHandler? handler) => conditions.Download(handler);
    public void LoadActionTypes(OvsDownloadCompletionHandler? handler) => actions.Load(handler);
    public void DownloadActionTypes(OvsDownloadCompletionHandler? handler) => actions.Download(handler);
}
