namespace Orvane.Model.Records.World;

[Wire("UserStarSystems")]
public sealed class OvUserStarSystemContainer : RecordContainer<OvUserStarSystemContainer, OvUserStarSystem>
{
    public List<OvUserStarSystem> userStarSystems => Records;
}
