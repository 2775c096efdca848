namespace Orvane.Game.Engine.Core.Collections;

public sealed partial class CastedList<TTo, TFrom>
{
    public IList<TFrom> BaseList => baseList;
}
