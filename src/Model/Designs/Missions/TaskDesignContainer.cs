/*
 * Collects the task designs that travel as TaskDesigns; taskDesigns gives the inherited Records.
 */
namespace Orvane.Model.Designs.Missions;

[Wire("TaskDesigns")]
public sealed class TaskDesignContainer : DesignAbstractContainer<TaskDesignContainer, TaskDesign>
{
    public List<TaskDesign> taskDesigns => Records;
}
