/*
 * Holds the training table's records, read under the wire name "TrainingDesigns".
 */
namespace Orvane.Model.Designs.Research;

[Wire("TrainingDesigns")]
public sealed class TrainingDesignContainer : DesignAbstractContainer<TrainingDesignContainer, TrainingDesign>
{
    public List<TrainingDesign> trainingDesigns => Records;
}
