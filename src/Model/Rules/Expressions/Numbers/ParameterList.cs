namespace Orvane.Model.Rules.Expressions.Numbers;

/// <summary>What a function is given. One that is missing reads as 0; as a number, the list is its first.</summary>
public sealed class ParameterList(IReadOnlyList<INumberProvider> inputs) : INumberProvider
{
    public double this[int index] => Exists(index) ? inputs[index].GetNumber() : 0;

    public bool Exists(int index) => index >= 0 && index < inputs.Count;

    public double GetNumber() => this[0];
}
