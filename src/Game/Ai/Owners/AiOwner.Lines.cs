using Orvane.Model.Rules;

namespace Orvane.Game.Ai.Owners;

/// <summary>What rooms and crew have in common: a list of orders of their own kind.</summary>
public abstract class AiOwner<TLine> : AiOwner where TLine : OvAIAction
{
    public sealed override IReadOnlyList<OvAIAction> Lines => List;

    protected abstract List<TLine> List { get; set; }

    public sealed override void Create(ConditionTypeDesign condition, ActionTypeDesign action, Action<Outcome> ended) =>
        AskCreate(OrderList.PlaceOfNew(List, condition.ConditionTypeId), action.ActionTypeId, condition.ConditionTypeId, reply =>
        {
            if (reply.Value is { } line) Change(lines => OrderList.Insert(lines, line.Index, line));
            ended(reply.Error);
        });

    public sealed override void Edit(int index, ConditionTypeDesign condition, ActionTypeDesign action, Action<Outcome> ended)
    {
        TLine line = List[index];
        AskEdit(line.LineId, action.ActionTypeId, condition.ConditionTypeId, Then(ended, _ =>
        {
            line.ConditionTypeId = condition.ConditionTypeId;
            line.ActionTypeId = action.ActionTypeId;
        }));
    }

    public sealed override void Delete(int index, Action<Outcome> ended)
    {
        int line = List[index].LineId;
        AskDelete(line, Then(ended, lines =>
        {
            OrderList.Remove(lines, line);
            ForgetCopy();
        }));
    }

    public sealed override void DeleteAll(Action<Outcome> ended) => AskDeleteAll(Then(ended, lines =>
    {
        lines.Clear();
        ForgetCopy();
    }));

    public sealed override void Move(int from, int to, Action<Outcome> ended) => AskMove(List[from].LineId, to, Then(ended, lines =>
    {
        OrderList.Move(lines, from, to);
        ForgetCopy();
    }));

    protected sealed override void PasteSource(Action<Outcome> ended) => AskPaste(Replace(ended));

    /// <summary>Ends a request that brings all of the owner's orders.</summary>
    protected Action<Outcome<List<TLine>>> Replace(Action<Outcome> ended) => reply =>
    {
        if (reply.Succeeded) Change(lines =>
        {
            lines.Clear();
            lines.AddRange(reply.Value);
        });
        ended(reply.Error);
    };

    protected abstract void AskCreate(int index, int actionTypeId, int conditionTypeId, Action<Outcome<TLine>> ended);
    protected abstract void AskEdit(int line, int actionTypeId, int conditionTypeId, Action<Outcome> ended);
    protected abstract void AskDelete(int line, Action<Outcome> ended);
    protected abstract void AskDeleteAll(Action<Outcome> ended);
    protected abstract void AskMove(int line, int newIndex, Action<Outcome> ended);
    protected abstract void AskPaste(Action<Outcome<List<TLine>>> ended);

    /// <summary>Puts the record's lines in order, also for the battle.</summary>
    protected abstract void Arrange();

    /// <summary>Whoever copied these orders meant them as they were.</summary>
    protected abstract void ForgetCopy();

    private Action<Outcome> Then(Action<Outcome> ended, Action<List<TLine>> change) => reply =>
    {
        if (reply.Succeeded) Change(change);
        ended(reply);
    };

    private void Change(Action<List<TLine>> change)
    {
        List<TLine> lines = [.. List];
        change(lines);
        List = lines;
        Arrange();
    }
}
