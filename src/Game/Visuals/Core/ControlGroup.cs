namespace Orvane.Game.Visuals.Core;

/// <summary>Fades, colours and switches everything below its object together.</summary>
public sealed class ControlGroup : Component;
