using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>
/// Makes a button gray at the helm of the starbase for those whose rank doesn't reach for what it does, and writes over it whose does. A
/// press on that says it in a sentence:
/// <code>&lt;Button component="HelmGate" deed="Research" click="BuyResearch"&gt;</code>
/// </summary>
public sealed class HelmGate : Component
{
    /// <summary>Narrower buttons have room for the lock alone.</summary>
    private const float LeastForWords = 44;

    private SceneObject? sign;

    public HelmDeed Deed { get; set; }

    protected override void Start() =>
        Follow(() => (FleetRights.Has(Deed), Object.Box.Rect.Width >= LeastForWords), ((bool IsAllowed, bool HasWords) now) =>
        {
            Object.Interactable = now.IsAllowed;
            sign?.Destroy();
            sign = now.IsAllowed ? null : Stage.Templates.Create("RankSign", Object);
            if (sign == null) return;
            Text rank = sign.GetBelow<Text>()!;
            rank.Value = FleetRights.NameOfRank(Deed);
            rank.Object.Active = now.HasWords;
            SharedManager.Instance.SetEventTrigger(sign, PointerMoment.Click, _ => FleetRights.Allow(Deed));
        });
}
