namespace Orvane.Game.Galaxy.Map;

public sealed partial class SystemNodeEntity
{
    public void EnableSystemName(bool enable) => systemNameText.Active = enable;
}
