namespace Orvane.Model.Rules.Expressions.Numbers;

/// <summary>A part of an expression that is a number.</summary>
public interface INumberProvider
{
    double GetNumber();
}
