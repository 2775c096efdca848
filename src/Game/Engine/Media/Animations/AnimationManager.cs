using Orvane.Model.Designs;

namespace Orvane.Game.Engine.Media.Animations;

/// <summary>The table of designed animations, and what shows them.</summary>
public sealed partial class AnimationManager : DesignManager<AnimationManager>, IOutlivesPlayer
{
    private const int FirstUnknownId = 9_000_000, LastUnknownId = 9_999_998;

    private readonly DesignTable<OvAnimation> table;
    private readonly Dictionary<string, OvAnimation> animationDictByKey = [];

    public AnimationManager()
    {
        table = Table("Animations", AnimationContainer.LoadFromText, all => all.AnimationContainer, animation => animation.AnimationId);
        table.LastCounts = true;
        table.Changed = TakeKeys;
    }

    /// <summary>Null when there is no such animation.</summary>
    public OvAnimation? GetAnimationByID(int id) => table.Find(id);

    /// <summary>For an unknown key a visible sign that the animation is missing.</summary>
    public OvAnimation GetAnimationByKey(string? key) => animationDictByKey.GetValueOrDefault(key ?? "") ??
        Placeholders.For<OvAnimation>(Random.Shared.Next(FirstUnknownId, LastUnknownId + 1));

    /// <summary>Called between two scenes: takes away what was made for the last one.</summary>
    public void ResetAnimationData() => SharedManager.Instance.DestroyAllChildObjects(Object);

    protected override void Awake()
    {
        foreach (OvAnimation drawn in DrawnAnimations.Of(Stage)) table.Add(drawn);
        TakeKeys();
        base.Awake();
    }

    private void TakeKeys()
    {
        animationDictByKey.Clear();
        foreach (OvAnimation animation in table.Rows) animationDictByKey[animation.Key] = animation;
    }
}
