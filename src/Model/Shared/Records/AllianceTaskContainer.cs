namespace Orvane.Model.Shared.Records;

[Wire("AllianceTasks")]
public sealed class AllianceTaskContainer : RecordContainer<AllianceTaskContainer, AllianceTask>;
