namespace Orvane.Game.Engine.Menus.Input;

/// <summary>Switches other objects on or off: when it is told to, or once when it appears.</summary>
public abstract class TargetEvent(bool activates) : Component
{
    public SceneObject[] targets = [];
    public bool triggerOnStart;

    protected void Trigger()
    {
        foreach (SceneObject target in targets)
            if (target.Exists()) target.Active = activates;
    }

    protected override void OnEnable()
    {
        if (triggerOnStart) Trigger();
    }

    protected override void OnDisable()
    {
        if (triggerOnStart) Object.Active = false;
    }
}
