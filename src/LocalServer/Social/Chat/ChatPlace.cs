namespace Orvane.LocalServer;

/// <summary>Where a neighbor says something: to all, to their fleet, or to a friend who has written.</summary>
public enum ChatPlace { Public, Fleet, Private }
