namespace Orvane.Game.Settings.News;

/// <summary>Where the news is opened.</summary>
public enum NewsPage { Newest, First }
