namespace Orvane.Model.Rules.Requests;

/// <summary>
/// What may change something carries a number of its own. A server that knows the number gives the answer that it gave before, so
/// whoever has heard none can ask again.
/// </summary>
public static class RequestNumber
{
    public const string Header = "Idempotency-Key";
}
