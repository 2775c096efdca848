using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Ai.Owners;

internal sealed class RoomOwner(OvRoom room, OvShip ship) : AiOwner<OvRoomAction>
{
    public override AIEntityType Kind => AIEntityType.Room;
    public override int Id => room.RoomId;
    public override RoomDesign? Room => room.RoomDesign;
    public override IReadOnlyList<OvItem> Items =>
        Room is { } design ? ship.AmmunitionKinds(design.ManufactureType, design.ItemRank) : [];

    protected override List<OvRoomAction> List { get => room.RoomActions; set => room.RoomActions = value; }
    protected override bool HasSource =>
        AIManager.Instance.CopiedOvRoom is { } source && source.RoomId != Id && source.RoomDesign?.RoomType == RoomType;

    private static RoomManager Server => RoomManager.Instance;

    public override bool CanUse(OvItem book) => book.ItemDesign?.HasFlag(ItemDesignFlagType.UseOnRoom) == true;

    public override void Copy()
    {
        AIManager.Instance.CopiedItem = null;
        AIManager.Instance.CopyRoomActions(room);
    }

    public override void Use(OvItem book, Action<Outcome> ended) =>
        ItemManager.Instance.UseItem(book.ItemId, Id, null, endRoomAction: Replace(ended));
    public override void UsePreset(int beginnerAIId, Action<Outcome> ended) =>
        AIManager.Instance.UseOneClickAIRequest(Id, beginnerAIId, null, Replace(ended));

    protected override void AskCreate(int index, int actionTypeId, int conditionTypeId, Action<Outcome<OvRoomAction>> ended) =>
        Server.CreateRoomAction(Id, index, actionTypeId, conditionTypeId, ended);

    protected override void AskEdit(int order, int actionTypeId, int conditionTypeId, Action<Outcome> ended) =>
        Server.EditRoomAction(order, actionTypeId, conditionTypeId, ended);

    protected override void AskDelete(int order, Action<Outcome> ended) => Server.DeleteRoomAction(order, ended);

    protected override void AskDeleteAll(Action<Outcome> ended) => Server.DeleteAllRoomActions(Id, ended);

    protected override void AskMove(int order, int newIndex, Action<Outcome> ended) =>
        Server.MoveRoomAction(order, newIndex, ended);

    protected override void AskPaste(Action<Outcome<List<OvRoomAction>>> ended) =>
        Server.PasteRoomActions(AIManager.Instance.CopiedOvRoom!.RoomId, Id, ended);

    protected override void Arrange() => room.ArrangeActions();

    protected override void ForgetCopy()
    {
        if (AIManager.Instance.CopiedOvRoom?.RoomId == Id) AIManager.Instance.CopiedOvRoom = null;
    }
}
