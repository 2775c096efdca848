/*
 * Checks that an enumeration value with a space in its wire text is read and written back with
 * that same text.
 */
using Orvane.Model.Records.Progress;

namespace Orvane.Model.Tests.Shared.Wire;

public sealed partial class WireRulesTests
{
    [Fact]
    public void A_strict_enumeration_has_texts_of_its_own() => Reads_and_writes_back(typeof(UserChallengeLadder),
        """<UserChallengeLadder OutcomeType="Attacker Won"/>""", "OutcomeType=\"Attacker Won\"");
}
