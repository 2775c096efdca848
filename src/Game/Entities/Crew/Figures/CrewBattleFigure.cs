namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>Somebody who fights. Outline and bar tell whose they are, wherever they stand, and how they are.</summary>
public sealed class CrewBattleFigure : CrewFigure
{
    private const float Weak = 0.35f;

    private static readonly Color well = new(0.3f, 0.9f, 0.3f), weak = new(1, 0.7f, 0.1f), foe = new(1, 0.25f, 0.2f);

    private bool isFoe;

    public void TakeSide(bool isFoe)
    {
        this.isFoe = isFoe;
        SetCharacterPartBorderColor(isFoe ? CharacterPartBorderColor.Red : CharacterPartBorderColor.Green);
        ApplyGroupColor();
        DefaultBarUpdate();
    }

    public override void DefaultBarUpdate()
    {
        float health = Member.MaxHp <= 0 ? 0 : (float)Math.Clamp(Member.Hp / Member.MaxHp, 0, 1);
        bar?.Box.Scale = new(health, 1);
        SetBarColor(isFoe ? foe : health < Weak ? weak : well);
    }
}
