using Orvane.Game.Ai.Owners;

namespace Orvane.Game.Ai.Editor;

/// <summary>An order to write. Without an index it is a new one.</summary>
public sealed record AiEdit(AiOwner Owner, int? Index, CurrentAIEditStep Step);
