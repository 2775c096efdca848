namespace Orvane.Game.Social.News;

/// <summary>One line of the news at home.</summary>
public sealed class AnnouncementsMenuNewsLog : Component;
