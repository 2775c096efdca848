namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>What the member looks like on its line.</summary>
public sealed partial class CharacterAdventureEntity
{
    public SceneObject? groundCircle;
    public Text? groundCircleText;

    /// <summary>The colours of its team.</summary>
    public void ResetColors() => Pending.Note();

    public void SetGroundCircleColor(Color color) => Pending.Note();
    public void ShowDefendShield() => Pending.Note();
    public void HideDefendShield() => Pending.Note();
    public void HealAnimation() => Pending.Note();
    public void ApplyFireAnimation() => Pending.Note();
    public void UpdateProfiles() => profileUpdateAction?.Invoke();
}
