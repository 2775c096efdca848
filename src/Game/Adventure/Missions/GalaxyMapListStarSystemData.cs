namespace Orvane.Game.Adventure.Missions;

public sealed record GalaxyMapListStarSystemData(OvUserStarSystem? userStarSystem) : GalaxyMapListData
{
    public override int StarSystemId => userStarSystem?.StarSystemId ?? 0;
    public override string Title => userStarSystem == null ? Unknown("Star System") : Place;
}
