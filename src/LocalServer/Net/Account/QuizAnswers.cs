using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Finds out whether a human plays. The questions are about the things that captains carry.</summary>
internal static class QuizAnswers
{
    private const int Options = 8, MostWrong = 3;

    private static readonly TimeSpan ban = TimeSpan.FromMinutes(10);

    /// <summary>
    /// The question that waits for the player; a new one when they have played for too long at a stretch. None as a rule,
    /// and never at the helm of a starbase, whose account it would be for.
    /// </summary>
    public static OvQuiz? Due(Player player)
    {
        if (player.Find<AskedQuiz>(player.Id) is { } asked) return asked.Quiz;
        bool isDue = player.World.Options.LongestStretch is { } longest && player.Session is { HelmsmanId: 0 } session
            && player.Now - session.BeginDate > longest;
        return isDue ? DrawQuestion(player, new() { AskedQuizId = player.Id }).Quiz : null;
    }

    /// <summary>The picked options, joined by "|". After a wrong answer there is another question.</summary>
    [Serves("/UserService/SubmitQuiz")]
    private static Reply Submit(Player player, int quizId, string answer)
    {
        // Whoever was never asked has nothing to prove.
        if (player.Find<AskedQuiz>(player.Id) is not { } asked) return new(player.Get<OvUser>());
        if (asked.Quiz.QuizId != quizId) throw new Refusal("This question is an old one. Please try again.", ErrorCode.RecaptchaFailed);
        if (player.Get<OvUser>().BlockAuthAttemptsUntilDate is var free && free > player.Now)
            throw new Refusal("Too many wrong answers. The next one counts after {0}.", free - player.Now)
            {
                Code = ErrorCode.RecaptchaFailedThreeTimes,
            };
        if (answer == asked.Answer)
        {
            player.Delete(asked);
            // The stretch begins anew.
            player.Session!.BeginDate = player.Now;
            player.Save(player.Session);
            return new(player.Get<OvUser>());
        }
        bool isLast = ++asked.WrongAnswers >= MostWrong;
        if (isLast)
        {
            asked.WrongAnswers = 0;
            player.Change(user => user.BlockAuthAttemptsUntilDate = player.Now + ban);
        }
        DrawQuestion(player, asked);
        return Reply.No("That wasn't it.", isLast ? ErrorCode.RecaptchaFailedThreeTimes : ErrorCode.RecaptchaFailed)
            .With([player.Get<OvUser>(), asked.Quiz]);
    }

    private static AskedQuiz DrawQuestion(Player player, AskedQuiz asked)
    {
        ItemDesign[] things = [.. player.World.Tables.All<ItemDesign>()
            .Where(design => design.ItemType == ItemType.Equipment && design.ItemDesignName.Length > 0)];
        ItemDesign[] options = [.. Random.Shared.GetItems(things, Options * 4).DistinctBy(design => design.ItemDesignName).Take(Options)];
        ItemDesign right = options[Random.Shared.Next(options.Length)];
        string[] entries = [.. options.Select(design => EntryOf(design))];
        asked.Answer = EntryOf(right);
        asked.Quiz = new()
        {
            QuizId = Random.Shared.Next(1, int.MaxValue),
            QuizType = QuizType.Recaptcha,
            QuestionType = QuestionType.Item,
            UserId = player.Id,
            Question = player.Say("Which one is this? {0}", right.ItemDesignDescription),
            QuizDate = player.Now,
            OptionsString = string.Join('|', entries),
        };
        return player.Save(asked);
    }

    private static string EntryOf(ItemDesign design) => new OvResourceGroup(CurrencyType.Item, 1, design.ItemDesignId)
        .ConvertCurrencyTypeToStringFormat(returnTypeString: true, showQuantity: false);
}
