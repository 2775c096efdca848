using Orvane.Game.Net.Account;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Crew;

namespace Orvane.Game.Ai;

/// <summary>The conditions and actions of which the orders of rooms and crew are made, and the orders that were copied.</summary>
public sealed partial class AIManager : DesignManager<AIManager>
{
    private readonly DesignTable<ConditionTypeDesign> conditions;
    private readonly DesignTable<ActionTypeDesign> actions;

    /// <summary>Whose orders can be pasted: the records themselves, not copies. Whoever has left the ship has none to give.</summary>
    public OvCharacter? CopiedOvCharacter
    {
        get => field != null && My.Ship.GetCharacterbyCharacterId(field.CharacterId) != null ? field : null;
        set;
    }

    public OvRoom? CopiedOvRoom { get => field != null && My.Ship.HasRoom(field.RoomId) ? field : null; set; }
    public OvItem? CopiedItem { get => field is { Quantity: > 0 } ? field : null; set; }

    public AIManager()
    {
        conditions = Table("ConditionTypes", ConditionTypeContainer.LoadFromText, all => all.ConditionTypeContainer,
            design => design.ConditionTypeId);
        actions = Table("ActionTypes", ActionTypeContainer.LoadFromText, all => all.ActionTypeContainer, design => design.ActionTypeId);
    }

    protected override string ServiceName => nameof(UserManager);

    public List<ConditionTypeDesign> GetConditionTypeList() => [.. conditions.Rows];
    public List<ActionTypeDesign> GetActionTypeList() => [.. actions.Rows];
    public ConditionTypeDesign? GetConditionTypeByID(int conditionTypeId) => conditions.Find(conditionTypeId);
    public ActionTypeDesign? GetActionTypeByID(int actionTypeId) => actions.Find(actionTypeId);

    public void CopyCharacterActions(OvCharacter character) => CopiedOvCharacter = character;
    public void CopyRoomActions(OvRoom room) => CopiedOvRoom = room;
    public void CopyAIBookItem(OvItem item) => CopiedItem = item;

    public void ClearCopyAI()
    {
        CopiedOvCharacter = null;
        CopiedOvRoom = null;
        CopiedItem = null;
    }

    /// <summary>Fetches the ready-made AI of new players.</summary>
    public void GetOneClickAIRequest(Action<Outcome>? handler) =>
        Send(Request.Json("/WebApi/CreateUserAndAI/GetBeginnerAI").With("argument", 0).Signed(), handler,
            reply => ParseOneClickAIData(reply.Text));

    public void ParseOneClickAIData(string jsonString)
    {
        if (OvJsonObject.Create<BeginnerAIListData>(jsonString) is not { } offered) return;
        if (offered.errorCode == 0) ActivityManager.Instance.UpdateBeginnerAIListData(offered);
        else AlertController.ShowAlert("Oops".Translate(), offered.errorMessage ?? "");
    }

    /// <summary>Gives one of them to a room or crew member; the argument is its id. Each callback gets its share of the reply.</summary>
    public void UseOneClickAIRequest(int argument, int beginnerAIId,
        Action<Outcome<List<OvCharacterAction>>>? endCharacterAction, Action<Outcome<List<OvRoomAction>>>? endRoomAction)
    {
        Send(Request.Json("/WebApi/CreateUserAndAI/UseBeginnerAI").With("argument", argument).With("BeginnerAIId", beginnerAIId).Signed(),
            ended =>
            {
                OvActivateItem written = ended.Value ?? new();
                endCharacterAction?.Invoke(new(written.CharacterActions, ended.Error));
                endRoomAction?.Invoke(new(written.RoomActions, ended.Error));
            }, static reply => reply.Find<OvActivateItem>());
    }
}
