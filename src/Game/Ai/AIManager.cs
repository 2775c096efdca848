namespace Orvane.Game.Ai;

/// <summary>The conditions and actions of which the orders of rooms and crew are made, and the orders that were copied.</summary>
public sealed class AIManager : DesignManager<AIManager>
{
    private readonly List<ConditionTypeDesign> conditionTypeList = [];
    private readonly List<ActionTypeDesign> actionTypeList = [];

    /// <summary>Whose orders can be pasted: the records themselves, not copies.</summary>
    public OvCharacter? CopiedOvCharacter { get; set; }

    public OvRoom? CopiedOvRoom { get; set; }
    public OvItem? CopiedItem { get; set; }

    public ConditionTypeDesign? GetConditionTypeByID(int conditionTypeId) =>
        conditionTypeList.Find(design => design.ConditionTypeId == conditionTypeId);

    public ActionTypeDesign? GetActionTypeByID(int actionTypeId) => actionTypeList.Find(design => design.ActionTypeId == actionTypeId);

    public void ClearCopyAI() => (CopiedOvCharacter, CopiedOvRoom, CopiedItem) = (null, null, null);

    public void LoadConditionTypes(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadConditionTypes(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void LoadActionTypes(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadActionTypes(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public override void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container) => Pending.Note();
}
