namespace Orvane.Model.Rules.Expressions.Logic;

public sealed class CombineNot(ILogicResult input) : ILogicResult
{
    public bool GetResult() => !input.GetResult();
}
