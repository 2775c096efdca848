using Orvane.Game.Competition.Challenges;

namespace Orvane.Game.Tests.Competition.Challenges;

public sealed class LoadingTests
{
    /// <summary>The last file isn't told like this: the side is ready then.</summary>
    [Theory]
    [InlineData(7, new[] { 14, 28, 42, 57, 71, 85 })]
    [InlineData(300, new[] { 10, 20, 30, 40, 50, 60, 70, 80, 90 })]
    public void The_other_captain_hears_of_each_tenth_once_however_many_files_there_are(int files, int[] told) =>
        Assert.Equal(told, Enumerable.Range(1, files - 1).Select(fetched => ChallengeLoading.NewsOf(fetched, files)).OfType<int>());
}
