namespace Orvane.Model.Rules.Expressions.Logic;

/// <summary>A part of an expression that holds or doesn't.</summary>
public interface ILogicResult
{
    bool GetResult();
}
