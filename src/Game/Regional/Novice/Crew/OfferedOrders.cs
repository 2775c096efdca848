namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Ready-made orders, and whether whoever could take them has them already.</summary>
public sealed record OfferedOrders(BeginnerAIDesign Design, bool IsInUse);
