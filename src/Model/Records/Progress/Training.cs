using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Progress;

/// <summary>One step of a training: a point of this, gained in so many seconds.</summary>
public sealed record Training(TrainingStat TrainingStat, int Seconds);
