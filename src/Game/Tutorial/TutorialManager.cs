namespace Orvane.Game.Tutorial;

/// <summary>Leads new players through their first hours, step by step, and gives one-time tips.</summary>
public sealed partial class TutorialManager : SingletonManager<TutorialManager>;
