/*
 * Collects OvTask records under the wire name "Tasks"; tasks returns Records itself.
 */
namespace Orvane.Model.Records.Progress;

[Wire("Tasks")]
public sealed class TaskContainer : RecordContainer<TaskContainer, OvTask>
{
    public List<OvTask> tasks => Records;
}
