namespace Orvane.Game.Battle.Service;

/// <summary>Something that two computers have computed differently.</summary>
public sealed record FrameDifference(BattleSyncEntity Entity, SyncErrorType Error, string Description);
