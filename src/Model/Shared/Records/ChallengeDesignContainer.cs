namespace Orvane.Model.Shared.Records;

[Wire("ChallengeDesigns")]
public sealed class ChallengeDesignContainer : DesignAbstractContainer<ChallengeDesignContainer, ChallengeDesign>
{
    public List<ChallengeDesign> challengeDesigns => Records;
}
