/*
 * Passes loading and parsing of animations on to the table, and keeps the dictionary by key
 * current for single rows.
 */
namespace Orvane.Game.Engine.Media.Animations;

public sealed partial class AnimationManager
{
    public void LoadAnimations(Action<Outcome>? handler) => table.Load(handler, forceThreadedExecution: false);
    public void ReadFromContainer(AnimationContainer container) => table.Take(container);

    public void ParseAnimation(string xml)
    {
        // A row with a known key replaces the old entry; one that gives null changes nothing.
        if (table.ParseRow(xml) is { } animation) animationDictByKey[animation.Key] = animation;
    }

    public void DownloadAnimations(Action<Outcome>? handler) => table.Download(handler);
    public void ParseAnimations(string xml) => table.Parse(xml);
}
