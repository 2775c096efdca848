using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCollectionOrderer(typeof(Orvane.LongestFirst))]

namespace Orvane;

/// <summary>Marks a class of tests that takes seconds, so that it begins before all others.</summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class TakesLongAttribute : Attribute;

/// <summary>Otherwise the last classes would run while most of the machine waits for them.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    private static readonly string[] longest = [.. typeof(LongestFirst).Assembly.GetTypes()
        .Where(static type => type.IsDefined(typeof(TakesLongAttribute), inherit: true)).Select(static type => $" {type.FullName} ")];

    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> testCollections) where T : ITestCollection =>
        [.. testCollections.OrderByDescending(static tests => longest.Any(tests.TestCollectionDisplayName.Contains))];
}
