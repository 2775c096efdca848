using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Shared.Wire;

internal sealed class EmptyLookups : Lookups
{
    public override DateTime CurrentTime => new(2030, 1, 1);

    public override T? Find<T>(int id) where T : class => null;

    public override int NextCreationId() => 1;
}
