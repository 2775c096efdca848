namespace Orvane.Game.Ai.Editor;

public enum CurrentAIEditStep { Condition = 0, Action = 1, Confirm = 2 }
