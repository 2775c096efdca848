using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The gym. What somebody learns there is settled when they begin; they have it once they stop.</summary>
internal static class TrainingAnswers
{
    [Serves("/TrainingService/AddTraining", Aboard = "characterId")]
    private static Reply Begin(Player player, int trainingDesignId, int characterId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        TrainingDesign lesson = player.World.Get<TrainingDesign>(trainingDesignId);
        if (member.TrainingDesignId != 0)
            throw new Refusal("{0} is in a lesson already. Fetch them from there first.", member.CharacterName);
        if (!member.IsFree) throw new Refusal("{0} isn't free for a lesson.", member.CharacterName);
        if (player.Find<OvMainRoom>(member.RoomId) is not { RoomDesign: { RoomType: RoomType.Training } gym, IsWorking: true }
            || !gym.Teaches(lesson, player.All<OvResearch>()))
            throw new Refusal("Your gym can't teach this yet.");
        if (!member.CanLearn(lesson)) throw new Refusal("This crew member has learned all they can.");
        foreach (OvResourceGroup price in GymRules.Price(lesson)) player.AtHome.Pay(price);
        member.TrainingData = TrainingPlan.For(member, lesson);
        member.Fatigue = lesson.Fatigue + member.Tiredness(player.Now);
        member.TrainingDesignId = trainingDesignId;
        member.TrainingEndDate = player.Now.AddSeconds(lesson.Duration);
        return new(player.Save(member));
    }

    /// <summary>Tells the values of before and the steps since then.</summary>
    [Serves("/TrainingService/GetTrainingUpdate", Aboard = "characterId")]
    private static Reply ShowTraining(Player player, int characterId)
    {
        OvCharacter member = player.Get<OvMainCharacter>(characterId).ShallowCopy();
        member.TrainingData = TrainingPlan.StepsUntil(member, player.Now);
        return new(member);
    }

    [Serves("/TrainingService/FinishTraining", Aboard = "characterId")]
    private static Reply Finish(Player player, int characterId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        if (Works.Remaining(player, member) > 0) throw new Refusal("This training isn't over yet.");
        return new(Complete(player, member));
    }

    [Serves("/TrainingService/CancelTraining", Aboard = "characterId")]
    private static Reply Cancel(Player player, int characterId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        if (member.TrainingDesign is not { } lesson || Works.Remaining(player, member) <= 0) return new(Complete(player, member));
        return new([BreakOff(player, member), .. player.AtHome.ReceiveAll(GymRules.Refund(lesson), Rest.Comes)]);
    }

    /// <summary>The game has taken the price by itself.</summary>
    [Serves("/TrainingService/SpeedUpTrainingUsingCredits", Aboard = "characterId")]
    private static Reply SpeedUp(Player player, int characterId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        if (member.TrainingDesignId != 0) player.AtHome.PayForWork(Works.Remaining(player, member));
        return new(Complete(player, member));
    }

    [Serves("/TrainingService/SpeedUpTrainingUsingBoostGauge", Aboard = "characterId")]
    private static Reply Boost(Player player, int characterId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        if (member.TrainingDesignId == 0) return new(member);
        member.TrainingEndDate = member.TrainingEndDate.AddSeconds(-player.Boost(Works.Remaining(player, member)));
        if (Works.Remaining(player, member) <= 0) Complete(player, member);
        else player.Save(member);
        return new(player.Get<OvUser>(), member);
    }

    /// <summary>The member has what they have learned until now, and is only as tired as that makes them.</summary>
    public static OvMainCharacter BreakOff(Player player, OvMainCharacter member)
    {
        double left = Works.Remaining(player, member);
        if (left <= 0 || member.TrainingDesign is not { } lesson) return Learn(player, member);
        member.Fatigue -= (int)Math.Round(lesson.Fatigue * left / lesson.Duration);
        TrainingPlan.TakeSteps(member, player.Now);
        return player.Save(member);
    }

    /// <summary>Whoever has finished before stays as they are.</summary>
    public static OvMainCharacter Complete(Player player, OvMainCharacter member)
    {
        if (member.TrainingDesign != null) TaskBook.Count(player.AtHome, ObjectiveType.Train, end: member.TrainingEndDate);
        return Learn(player, member);
    }

    private static OvMainCharacter Learn(Player player, OvMainCharacter member)
    {
        if (member.TrainingDesign is not { } lesson) return member;
        member.Xp += lesson.XpChance;
        TrainingPlan.TakeSteps(member, member.TrainingEndDate);
        if (member.TrainingEndDate > player.Now) member.TrainingEndDate = player.Now;
        return player.Save(member);
    }
}
