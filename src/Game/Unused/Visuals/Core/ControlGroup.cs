namespace Orvane.Game.Visuals.Core;

/// <summary>Fades and switches everything below its object together. Groups in groups multiply.</summary>
public sealed class ControlGroup : Component
{
    public float alpha { get => Object.Alpha; set => Object.Alpha = value; }
    public bool interactable { get => Object.Interactable; set => Object.Interactable = value; }
    public bool ignoreParentGroup { get => Object.FadesAlone; set => Object.FadesAlone = value; }
}
