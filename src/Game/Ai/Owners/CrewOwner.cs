using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;

namespace Orvane.Game.Ai.Owners;

internal sealed class CrewOwner(OvCharacter member) : AiOwner<OvCharacterAction>
{
    public override AIEntityType Kind => AIEntityType.Character;
    public override int Id => member.CharacterId;
    public OvCharacter Member => member;

    protected override List<OvCharacterAction> List { get => member.CharacterActions; set => member.CharacterActions = value; }
    protected override bool HasSource => AIManager.Instance.CopiedOvCharacter is { } source && source.CharacterId != Id;

    private static CharacterManager Server => CharacterManager.Instance;

    public override bool CanUse(OvItem book) => book.ItemDesign?.HasFlag(ItemDesignFlagType.UseOnCrew) == true;

    public override void Copy()
    {
        AIManager.Instance.CopiedItem = null;
        AIManager.Instance.CopyCharacterActions(member);
    }

    public override void Use(OvItem book, Action<Outcome> ended) => ItemManager.Instance.UseItem(book.ItemId, Id, null, Replace(ended));
    public override void UsePreset(int beginnerAIId, Action<Outcome> ended) =>
        AIManager.Instance.UseOneClickAIRequest(Id, beginnerAIId, Replace(ended), null);

    protected override void AskCreate(int index, int actionTypeId, int conditionTypeId, Action<Outcome<OvCharacterAction>> ended) =>
        Server.CreateCharacterAction(Id, index, actionTypeId, conditionTypeId, ended);

    protected override void AskEdit(int order, int actionTypeId, int conditionTypeId, Action<Outcome> ended) =>
        Server.EditCharacterAction(order, actionTypeId, conditionTypeId, ended);

    protected override void AskDelete(int order, Action<Outcome> ended) => Server.DeleteCharacterAction(order, ended);

    protected override void AskDeleteAll(Action<Outcome> ended) => Server.DeleteAllCharacterActions(Id, ended);

    protected override void AskMove(int order, int newIndex, Action<Outcome> ended) =>
        Server.MoveCharacterAction(order, newIndex, ended);

    protected override void AskPaste(Action<Outcome<List<OvCharacterAction>>> ended) =>
        Server.PasteCharacterActions(AIManager.Instance.CopiedOvCharacter!.CharacterId, Id, ended);

    protected override void Arrange() => member.ArrangeActions();

    protected override void ForgetCopy()
    {
        if (AIManager.Instance.CopiedOvCharacter?.CharacterId == Id) AIManager.Instance.CopiedOvCharacter = null;
    }
}
