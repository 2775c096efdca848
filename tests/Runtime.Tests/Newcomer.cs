namespace Orvane.Runtime.Tests;

/// <summary>Does something when it starts.</summary>
internal sealed class Newcomer(Action starts) : Component
{
    protected override void Start() => starts();
}
