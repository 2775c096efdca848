namespace Orvane.Game.Battle.Scene;

/// <summary>What the player touches, and what they are asked and told.</summary>
public sealed partial class BattleSceneController
{
    private BattleDisplay? display;

    /// <summary>The player's own crew member who gets the next order.</summary>
    private CharacterBattleEntity? ordered;

    /// <summary>The server knows the result; the player has seen it.</summary>
    private bool isBooked, isSeen;

    private void OpenDisplay() => display = Stage.Templates.Create("BattleDisplay", hudLayer).Get<BattleDisplay>();

    /// <summary>A room is the target of a weapon, or where a crew member shall go.</summary>
    private void RoomMouseEvent(SceneObject button, PointerMoment moment, PointerEvent data)
    {
        if (moment != PointerMoment.Click)
        {
            if (moment == PointerMoment.Drag) Drag(data);
            if (moment == PointerMoment.Wheel) Turn(data);
            return;
        }
        if (!allowInput || Frames!.Rules.IsReplay || EntityPicture.Of<RoomBattleEntity>(button) is not { } room || display!.Target(room) || ordered == null) return;
        Frames.AddCommand(ordered, room, BattleCommandType.SetTarget, 0, manual: true, updateServer: true);
        Select(null);
    }

    private void CrewMouseEvent(SceneObject crew, PointerMoment moment, PointerEvent data)
    {
        if (moment != PointerMoment.Click || !allowInput || EntityPicture.Of<CharacterBattleEntity>(crew) is not { } member || member.shipEntity != attackingShipEntity) return;
        Select(member == ordered ? null : member);
    }

    private void Select(CharacterBattleEntity? member)
    {
        ordered?.Figure?.ResetCharacterDisplay();
        ordered = member;
        member?.Figure?.SetBorderState(true);
    }

    private void AskToUseRevive(ShipBattleEntity ship, OvItem item)
    {
        string message = "You are about to be defeated! Do you want to use a {0} to repair your ship to full hp?".Translate();
        AlertController.ShowOptionPanel("CRITICAL DAMAGE".Translate(), message.Replace("{0}", item.ItemDesign?.ItemDesignName), () => Answer(true), () => Answer(false));

        void Answer(bool yes) => InBattle(() => Frames!.ReviveConfirm(yes, ship, item));
    }

    private void ShowResult(OutcomeType decided)
    {
        bool isWon = decided == OutcomeType.AttackerWon;
        SoundManager.Instance.PlayMusic(isWon ? "Win" : "Loose");
        (string title, string message) = decided switch
        {
            OutcomeType.AttackerWon => ("Victory", "The other ship is a wreck, and its captain has stopped answering."),
            OutcomeType.DefenderWon => ("Defeat", "Your ship limps home. Most of it, at least."),
            OutcomeType.AttackerRetreated => ("Escape", "You got away."),
            _ => ("Draw", "Time is up, and both ships still fly."),
        };
        OvResourceGroup[] rewards = isWon && !Battle!.isReplay ? Battle.AttackerWinRewards : [];
        Object.After(1, () =>
        {
            if (rewards.Length > 0) AlertController.ShowRewardsAlert(title.Translate(), message.Translate(), [.. rewards], closeAction: Close);
            else AlertController.ShowAlert(title.Translate(), message.Translate(), closeAction: Close);
        });

        void Close()
        {
            isSeen = true;
            LeaveWhenBooked();
        }
    }

    private void LeaveWhenBooked()
    {
        if (!isSeen || !isBooked) return;
        BattleManager.Instance.ClearBattleData();
        ReturnToMainSceneAfterBattle();
    }
}
