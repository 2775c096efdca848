/*
 * Collects the challenge designs that travel as ChallengeDesigns; challengeDesigns gives the
 * inherited Records.
 */
namespace Orvane.Model.Designs.Missions;

[Wire("ChallengeDesigns")]
public sealed class ChallengeDesignContainer : DesignAbstractContainer<ChallengeDesignContainer, ChallengeDesign>
{
    public List<ChallengeDesign> challengeDesigns => Records;
}
