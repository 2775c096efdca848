/*
 * Collects AllianceTask records under the wire name "AllianceTasks", reached through the inherited
 * members.
 */
namespace Orvane.Model.Records.Progress;

[Wire("AllianceTasks")]
public sealed class AllianceTaskContainer : RecordContainer<AllianceTaskContainer, AllianceTask>;
