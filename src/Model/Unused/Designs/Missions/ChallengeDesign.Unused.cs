using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Missions;

public sealed partial class ChallengeDesign
{
    private Link<OvAnimation> button;
    public OvAnimation? ButtonOvAnimation => button.Get(ButtonAnimationId ?? 0);
}
