using Orvane.Game.Social;

namespace Orvane.Game.Tests.Social;

public sealed class AllianceManagerTests
{
    [Fact]
    public void Ranks_are_known_by_the_names_that_players_read()
    {
        foreach (AllianceMembership rank in Enum.GetValues<AllianceMembership>())
            Assert.Equal(rank == AllianceMembership.Starbase ? AllianceMembership.None : rank,
                AllianceManager.MembershipStringToEnum(AllianceManager.GetMembershipString(rank)));

        Assert.Equal("Vice Admiral", AllianceManager.GetMembershipString(AllianceMembership.ViceAdmiral));
        Assert.Equal(AllianceMembership.None, AllianceManager.MembershipStringToEnum("Starbase"));
    }
}
