using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Progress;

public sealed partial class OvTask
{
    /// <summary>
    /// False when the task has no design, since null equals no category.
    /// </summary>
    public bool IsThemeType => TaskDesign?.TaskCategory == TaskCategory.Theme;
}
