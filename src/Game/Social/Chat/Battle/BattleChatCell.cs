namespace Orvane.Game.Social.Chat.Battle;

/// <summary>What one of both captains has said.</summary>
public sealed class BattleChatCell : ChatCell;
