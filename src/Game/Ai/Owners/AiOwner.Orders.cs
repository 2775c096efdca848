using Orvane.Model.Rules;

namespace Orvane.Game.Ai.Owners;

/// <summary>What rooms and crew have in common: a list of orders of their own kind.</summary>
public abstract class AiOwner<TOrder> : AiOwner where TOrder : OvAIAction
{
    public sealed override IReadOnlyList<OvAIAction> Orders => List;

    protected abstract List<TOrder> List { get; set; }

    public sealed override void Create(ConditionTypeDesign condition, ActionTypeDesign action, Action<Outcome> ended) =>
        AskCreate(List.Count, action.ActionTypeId, condition.ConditionTypeId, reply =>
        {
            if (reply.Value is { } order) Change(orders =>
            {
                OrderList.Remove(orders, order.OrderId);
                OrderList.Insert(orders, order.Index, order);
            });
            ended(reply.Error);
        });

    public sealed override void Edit(int index, ConditionTypeDesign condition, ActionTypeDesign action, Action<Outcome> ended)
    {
        TOrder order = List[index];
        AskEdit(order.OrderId, action.ActionTypeId, condition.ConditionTypeId, Then(ended, _ =>
        {
            order.ConditionTypeId = condition.ConditionTypeId;
            order.ActionTypeId = action.ActionTypeId;
        }));
    }

    public sealed override void Delete(int index, Action<Outcome> ended)
    {
        int order = List[index].OrderId;
        AskDelete(order, Then(ended, orders =>
        {
            OrderList.Remove(orders, order);
            ForgetCopy();
        }));
    }

    public sealed override void DeleteAll(Action<Outcome> ended) => AskDeleteAll(Then(ended, orders =>
    {
        orders.Clear();
        ForgetCopy();
    }));

    public sealed override void Move(int from, int to, Action<Outcome> ended)
    {
        int order = List[from].OrderId;
        AskMove(order, to, Then(ended, orders =>
        {
            OrderList.Move(orders, order, to);
            ForgetCopy();
        }));
    }

    protected sealed override void PasteSource(Action<Outcome> ended) => AskPaste(Replace(ended));

    /// <summary>Ends a request that brings all of the owner's orders.</summary>
    protected Action<Outcome<List<TOrder>>> Replace(Action<Outcome> ended) => reply =>
    {
        if (reply.Succeeded) Change(orders =>
        {
            orders.Clear();
            orders.AddRange(reply.Value);
        });
        ended(reply.Error);
    };

    protected abstract void AskCreate(int index, int actionTypeId, int conditionTypeId, Action<Outcome<TOrder>> ended);
    protected abstract void AskEdit(int order, int actionTypeId, int conditionTypeId, Action<Outcome> ended);
    protected abstract void AskDelete(int order, Action<Outcome> ended);
    protected abstract void AskDeleteAll(Action<Outcome> ended);
    protected abstract void AskMove(int order, int newIndex, Action<Outcome> ended);
    protected abstract void AskPaste(Action<Outcome<List<TOrder>>> ended);

    /// <summary>Puts the record's orders in order, also for the battle.</summary>
    protected abstract void Arrange();

    /// <summary>Whoever copied these orders meant them as they were.</summary>
    protected abstract void ForgetCopy();

    private Action<Outcome> Then(Action<Outcome> ended, Action<List<TOrder>> change) => reply =>
    {
        if (reply.Succeeded) Change(change);
        ended(reply);
    };

    /// <summary>The answer may have brought the new list already, so a change that is made twice must be the same as once.</summary>
    private void Change(Action<List<TOrder>> change)
    {
        List<TOrder> orders = [.. List];
        change(orders);
        List = orders;
        Arrange();
    }
}
