namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>Shows how far two objects are apart.</summary>
public sealed class TargetRangeUpdater : Component
{
    public SceneObject? source, target;

    private Text? text;

    protected override void Awake() => text = Object.Get<Text>();

    protected override void Update()
    {
        if (!source.Exists() || !target.Exists() || !text.Exists()) return;
        float distance = Vector2.Distance(source.Box.WorldPosition, target.Box.WorldPosition);
        text.Value = $"{distance.Written("0.#")}{"distanceUnits".Translate()}";
    }
}
