using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Counts defeats in a row, after which the game may offer help, and remembers which offers the player has seen.</summary>
internal static class DefeatAnswers
{
    [Serves("/WebApi/PopupService/GetUserPopupInfo")]
    private static object Get(Player player) => Show(player, RowOf(player));

    /// <summary>Each battle counts once, however often the game tells of it, and as the server knows it.</summary>
    [Serves("/WebApi/PopupService/SubmitBattleForPopup")]
    private static object Count(Player player, int argument)
    {
        DefeatRow row = RowOf(player);
        OvBattle battle = player.Get<OvBattle>(argument);
        if (!battle.HasEnded() || argument <= row.LastBattleId) return Show(player, row);
        row.LastBattleId = argument;
        row.Defeats = battle.OutcomeType == OutcomeType.DefenderWon ? row.Defeats + 1 : 0;
        return Show(player, player.Save(row));
    }

    [Serves("/WebApi/PopupService/AddUserPopupKey")]
    private static object See(Player player, string argument)
    {
        if (argument.Length == 0 || argument.Contains(',')) throw new Refusal("This is no offer.");
        DefeatRow row = RowOf(player);
        row.SeenOffers = string.Join(',', row.SeenOffers.Split(',', StringSplitOptions.RemoveEmptyEntries).Append(argument).Distinct());
        return Show(player, player.Save(row));
    }

    private static DefeatRow RowOf(Player player) => player.All<DefeatRow>().FirstOrDefault() ?? new();

    private static object Show(Player player, DefeatRow row) => new
    {
        UserId = player.Id,
        ConsecutiveFailCount = row.Defeats,
        PopupKeys = row.SeenOffers,
        UpdateTime = $"{player.Now:s}",
        errorCode = 0,
        errorMessage = "",
    };
}
