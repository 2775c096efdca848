namespace Orvane.Game.Ai;

/// <summary>What the server is asked about the orders of rooms ("Room") and of crew ("Character"): the same, under their names.</summary>
internal sealed class OrderRequests(string owner)
{
    private readonly string ownerId = $"{owner.ToLowerInvariant()}Id", lineId = $"{owner.ToLowerInvariant()}ActionId";

    public Request Delete(int line) => CreateRequest($"Delete{owner}Action").With(lineId, line).Authorised();
    public Request Clear(int id) => CreateRequest($"Delete{owner}Actions").With(ownerId, id).Authorised();
    public Request Copy(int from, int to) => CreateRequest($"Copy{owner}Actions").With(ownerId, from).With($"to{owner}Id", to).Authorised();
    public Request Move(int line, int newIndex) =>
        CreateRequest($"Move{owner}Action").With(lineId, line).With("newIndex", newIndex).Authorised();

    public Request Create(int id, int index, int actionTypeId, int conditionTypeId) =>
        CreateRequest($"Create{owner}Action").With(ownerId, id).With($"{owner.ToLowerInvariant()}ActionIndex", index)
            .With("actionTypeId", actionTypeId).With("conditionTypeId", conditionTypeId).Authorised();

    public Request Edit(int line, int actionTypeId, int conditionTypeId) =>
        CreateRequest($"Edit{owner}Action").With(lineId, line).With("actionTypeId", actionTypeId)
            .With("conditionTypeId", conditionTypeId).Authorised();

    private Request CreateRequest(string operation) => Request.Post($"/{owner}Service/{operation}");
}
