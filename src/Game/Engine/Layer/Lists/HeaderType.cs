namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>Whether a header moves with its section or stays in view.</summary>
public enum HeaderType { Static = 0, Sticky = 1 }
