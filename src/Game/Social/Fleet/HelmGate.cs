using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>
/// Makes a button gray at the helm of the starbase for those whose rank doesn't reach for what it does, and locks it. A press on that
/// says in a sentence whose does:
/// <code>&lt;Button component="HelmGate" deed="Research" click="BuyResearch"&gt;</code>
/// </summary>
public sealed class HelmGate : Component
{
    private SceneObject? sign;

    /// <summary>Without one the button is for nobody there.</summary>
    public HelmDeed Deed { get; set; }

    protected override void Start() =>
        Follow(() => FleetRights.Has(Deed), isAllowed =>
        {
            Object.Interactable = isAllowed;
            sign?.Destroy();
            sign = isAllowed ? null : Stage.Templates.Create("RankSign", Object);
            if (sign != null) SharedManager.Instance.SetEventTrigger(sign, PointerMoment.Click, _ => FleetRights.Allow(Deed));
        });
}
