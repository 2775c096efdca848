using System.Collections.Frozen;
using System.Reflection;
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
    private const int Long = 1000;

    /// <summary>How long each class takes, more or less: its tests run one after the other.</summary>
    private static readonly FrozenDictionary<string, int> lengths = typeof(LongestFirst).Assembly.GetTypes()
        .Where(static type => type is { IsClass: true, IsAbstract: false, IsPublic: true })
        .ToFrozenDictionary(static type => type.FullName!, static type =>
            (type.IsDefined(typeof(TakesLongAttribute), inherit: true) ? Long : 0)
                + type.GetMethods().Where(static method => method.IsDefined(typeof(FactAttribute)))
                    .Sum(static method => Math.Max(1, method.GetCustomAttributes<InlineDataAttribute>().Count())));

    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> testCollections) where T : ITestCollection =>
        [.. testCollections.OrderByDescending(static tests =>
            tests.TestCollectionDisplayName.Split(' ').Max(static word => lengths.GetValueOrDefault(word)))];
}
