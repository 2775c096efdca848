using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew;

namespace Orvane.Game.Adventure.Fights;

/// <summary>How those who fight look, and where they stand.</summary>
public sealed partial class AdventureSceneController
{
    /// <summary>On the ground everything is drawn larger by this, so that a figure's pixels are whole ones.</summary>
    private const float GroundScale = 2 / CharacterScale;

    private const float CharacterScale = 1.3f, BossScale = 1.5f, PreviewSeconds = 0.6f;

    private CharacterAdventureEntity? preview;

    /// <summary>The player has paid for a look at the boss.</summary>
    public bool enemiesScanned { get; private set; }

    /// <summary>Puts one of the player's crew on the first free line.</summary>
    public void AddCrewToBattle(CharacterAdventureEntity member)
    {
        if (Fight.Choose(member) is not { } line) return;
        Place(member, battleLines[line].playerStartSlot, CharacterScale);
        Arm(member);
        ShowLineNumbers();
    }

    public void RemoveCrewFromBattle(CharacterAdventureEntity member)
    {
        Fight.Dismiss(member);
        member.InBattle = false;
        member.Object?.Destroy();
        for (int i = 0; i < battleLines.Length; i++)
            if (Fight.Lines[i].playerSlotEntity is { AdventureFigure: { } moved })
                Place((CharacterAdventureEntity)moved.Member, battleLines[i].playerStartSlot, CharacterScale);
        ShowLineNumbers();
    }

    /// <summary>The shape at the end of the road becomes somebody.</summary>
    public void RevealEnemies()
    {
        enemiesScanned = true;
        if (preview?.AdventureFigure is not { } figure) return;
        figure.SetPartsColor(Color.White, includeSubPart: true, includeAccessory: true);
        figure.IsKnown = true;
        if (uiManager.enemyCrewProfilePanel.Object.Active) uiManager.ShowCard(preview);
    }

    public void RemovePreviewEnemies()
    {
        if (preview?.Object is not { } shape) return;
        preview = null;
        shape.Fade(0, FadeSeconds);
        shape.After(PreviewSeconds, shape.Destroy);
    }

    private void CreateBossPreview(OvBattleCharacter boss)
    {
        preview = AddEnemy(boss, 0, isBoss: true, battleLines[0].enemyStartSlot);
        preview.Hp = preview.MaxHp;
        CrewAdventureFigure figure = preview.AdventureFigure!;
        figure.groundCircleText!.Value = "Boss".Translate().ToUpperInvariant();
        figure.SetPartsColor(Color.Black, includeSubPart: true, includeAccessory: true);
        figure.IsKnown = false;
    }

    /// <summary>Somebody of one of the teams, who isn't on a line yet.</summary>
    public CharacterAdventureEntity Create(OvBattleCharacter record, int team, SceneObject place)
    {
        CharacterAdventureEntity member = CharacterManager.Instance.CreateAdventureCrew(place, record,
            uiManager.CrewInputEvent, null, showsStats: false);
        member.adventureTeam = team;
        member.AdventureFigure!.groundCircle!.Active = false;
        return member;
    }

    private CharacterAdventureEntity AddEnemy(OvBattleCharacter enemy, int line, bool isBoss, SceneObject slot)
    {
        CharacterAdventureEntity member = Create(enemy, CharacterAdventureEntity.OtherTeam, slot);
        Place(member, slot, isBoss ? CharacterScale * BossScale : CharacterScale);
        member.SwitchFacing(true);
        member.AdventureFigure!.groundCircleText!.Value = $"{line + 1}";
        Arm(member);
        return member;
    }

    private static void Arm(CharacterAdventureEntity member)
    {
        CrewAdventureFigure figure = member.AdventureFigure!;
        member.InBattle = true;
        member.Hp = member.MaxHp;
        figure.groundCircle!.Active = true;
        figure.ResetColors();
        member.Status = CharacterStatus.Stand;
    }

    private static void Place(CharacterAdventureEntity member, SceneObject slot, float scale)
    {
        SceneObject figure = member.Object!;
        figure.MoveTo(slot);
        figure.Box.Pin(new(0.5f, 0.5f));
        figure.Box.Pivot = new(0.5f, 0);
        figure.Box.Offset = default;
        figure.Box.Scale = new(scale);
        ScaleSigns(member.AdventureFigure!, 1 / (scale * GroundScale));
    }

    /// <summary>Keeps words and numbers as large as everywhere else.</summary>
    private static void ScaleSigns(CrewAdventureFigure figure, float scale)
    {
        figure.barContainer!.Box.Scale = figure.groundCircleText!.Box.Scale = new(scale);
    }

    private void ShowLineNumbers()
    {
        for (int i = 0; i < Fight.Lines.Length; i++) Fight.Lines[i].playerSlotEntity?.AdventureFigure?.groundCircleText?.Value = $"{i + 1}";
        uiManager.UpdateAdventureStartPanel();
    }
}
