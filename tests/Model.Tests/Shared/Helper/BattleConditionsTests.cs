using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Tests.Shared.Helper;

public sealed partial class BattleConditionsTests
{
    [Theory]
    [InlineData("ridudiv:[USD*100]|item:5x[USD/10]", "ridudiv:500|item:5x1")]
    [InlineData("ridudiv:[100*3]", "ridudiv:[100*3]")] // no keyword: nothing to work out
    [InlineData("ridudiv:[usd*100]", "ridudiv:1")] // the name in other letters is no number
    public void A_gift_to_the_fleet_grows_with_the_price(string reward, string result) =>
        Assert.Equal(result, BattleConditions.ReplaceFunction(reward, "USD", 5));

    [Fact]
    public void Misspelt_words_are_found()
    {
        Assert.Empty(BattleConditions.UnknownWords("BattleOutcome==1 and count(enemydestroyedroomsoftype:3)>=2"));
        Assert.Equal(["destroyedrooms", "outcome"], BattleConditions.UnknownWords("outcome==1 and count(enemydestroyedrooms:3)"));
    }
}
