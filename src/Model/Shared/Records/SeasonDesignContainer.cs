namespace Orvane.Model.Shared.Records;

[Wire("SeasonDesigns")]
public sealed class SeasonDesignContainer : DesignAbstractContainer<SeasonDesignContainer, SeasonDesign>;
