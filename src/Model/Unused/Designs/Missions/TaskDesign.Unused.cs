using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

public sealed partial class TaskDesign
{
    public bool IsAllianceTask => TaskCategory == TaskCategory.Fleet;
}
