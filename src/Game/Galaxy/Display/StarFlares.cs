/*
 * Lets a single flare burn on a random explored star, again and again with long pauses. OnEnable
 * starts the loop, which picks a star through ChooseStar, moves the flare there and plays it; if
 * no star is picked, it waits for the next round.
 */
using System.Collections;
using Orvane.Game.Galaxy.Effects;
using Orvane.Game.Galaxy.Map;

namespace Orvane.Game.Galaxy.Display;

/// <summary>Now and then one of the known stars flares up.</summary>
public sealed class StarFlares : MapPart
{
    public Template gsFlareEffectPref = null!;

    private GSFlareControl? gsFlareEffect;

    protected override void OnEnable() => Run(CreateFlareEffect());

    private IEnumerator CreateFlareEffect()
    {
        yield return Yielders.Get(3);
        // Kept in the field, so a later visit to the map uses the same flare again.
        gsFlareEffect ??= gsFlareEffectPref.Create<GSFlareControl>(Object);
        while (true)
        {
            yield return Yielders.GetRandomFloat(600, 1000);
            if (ChooseStar() is not { } node) continue;
            gsFlareEffect.Object.MoveTo(node.Object);
            gsFlareEffect.Box.Position = default;
            // Set before Play, because particles that are already playing keep their duration. It
            // lies between 0.5 and 4 seconds.
            gsFlareEffect.SetDuration(float.Lerp(0.5f, 4, Random.Shared.NextSingle()));
            gsFlareEffect.Play();
        }
    }

    /// <summary>The chance grows along the list; in the end there may be none.</summary>
    private static SystemNodeEntity? ChooseStar()
    {
        int known = 0;
        foreach (SystemNodeEntity node in Map.systemNodeEntitiesDictionary.Values)
            if (node.HasExplored) known++;
        // With 4 known stars the chances are 25, 30, 35 and 40 percent in turn, which leaves about
        // 20 percent for no flare. A single known star has 100 and is certain to be taken.
        float chance = 100f / Math.Max(1, known);
        foreach (SystemNodeEntity node in Map.systemNodeEntitiesDictionary.Values)
        {
            if (!node.HasExplored) continue;
            if (chance > Random.Shared.Next(100)) return node;
            chance += 5;
        }
        return null;
    }
}
