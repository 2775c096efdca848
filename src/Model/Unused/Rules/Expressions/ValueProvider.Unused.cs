/*
 * Lets a value provider take a truth value, stored as 1 or 0, or a callback that is wrapped and
 * asked later.
 */
using Orvane.Model.Rules.Expressions.Logic;
using Orvane.Model.Rules.Expressions.Numbers;

namespace Orvane.Model.Rules.Expressions;

public partial class ValueProvider
{
    public void Set(bool value) => Set(value ? 1 : 0);
    public void Set(Func<double> callback) => number = new DelegateNumber(callback);
    public void Set(Func<bool> callback) => number = new BoolToNumber(new DelegateBool(callback));
}
