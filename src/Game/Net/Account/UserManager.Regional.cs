using Orvane.Game.Adventure;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Cosmetics;
using Orvane.Game.Net.Transport.Requests;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Popups;

namespace Orvane.Game.Net.Account;

/// <summary>What only the regional edition asks: captains and names, ready-made AI.</summary>
public sealed partial class UserManager
{
    /// <summary>The reply's text holds a name that no one has.</summary>
    public void CreateRoleRandomNameRequest(Action<Outcome<string>>? handler) =>
        Send(Request.Json("/WebApi/CreateUserAndAI/GetRandomName").With("argument", 0).Signed(), handler, TextOf, "RequestStarBoxStoreData");

    /// <summary>Makes the captain and the first ship.</summary>
    public void CreateRoleRequest(Action<Outcome>? del, int genderType, int raceType, string starshipName, int shipDesignId) =>
        Send(Request.Get("/WebApi/CreateUserAndAI/SetUserInfoAndCreateShip").With("genderType", genderType).With("raceType", raceType)
                .With("starshipName", starshipName).With("shipDesignId", shipDesignId).Signed(),
            del, reply => reply.Each("Achievements", AchievementManager.Instance.ParseAchievements));

    public void RenameRequest(string newName, Action<Outcome>? handler) =>
        Send(Request.Json("/WebApi/UserService/ChangeUserName").With("userName", newName).Signed(), handler, reply => reply.Each<OvUser>(user.MapAllDataFromUser));

    public void RequestLoginCheck(Action<Outcome<string>>? handler) =>
        Send(Request.Json("/WebApi/UserService/LoginCheck").With("argument", 0).Signed(), handler, TextOf);

    /// <summary>Fetches the ready-made AI of new players.</summary>
    public void GetOneClickAIRequest(OvsDownloadCompletionHandler? handler) =>
        Send(Request.Json("/WebApi/CreateUserAndAI/GetBeginnerAI").With("argument", 0).Signed(), handler, reply => ParseOneClickAIData(reply.Text));

    public void ParseOneClickAIData(string jsonString)
    {
        if (OvJsonObject.Create<BeginnerAIListData>(jsonString) is not { } offered) return;
        if (offered.errorCode == 0) ActivityManager.Instance.UpdateBeginnerAIListData(offered);
        else AlertController.ShowAlert("Oops".Translate(), offered.errorMessage ?? "");
    }

    /// <summary>Gives one of them to a room or crew member; the argument is its id. Each callback gets its share of the reply.</summary>
    public void UseOneClickAIRequest(int argument, int beginnerAIId, Action<Outcome<List<OvResourceGroup>>>? endAction,
        Action<Outcome<List<OvCharacterAction>>>? endCharacterAction, Action<Outcome<List<OvRoomAction>>>? endRoomAction)
    {
        Grants grants = new();
        Send(Request.Json("/WebApi/CreateUserAndAI/UseBeginnerAI").With("argument", argument).With("BeginnerAIId", beginnerAIId).Signed(), ended =>
        {
            OvActivateItem written = ended.Value ?? new();
            endAction?.Invoke(new(grants.Join(OvResourceGroup.ParseRewardStrings(written.result)), ended.Error));
            endCharacterAction?.Invoke(new(written.CharacterActions, ended.Error));
            endRoomAction?.Invoke(new(written.RoomActions, ended.Error));
        }, reply =>
        {
            grants.Take(reply);
            reply.Each("Situation", SituationManager.Instance.ParseSituation);
            reply.Each("UserSkin", SkinManager.Instance.ParseUserSkin);
            reply.Each<OvUser>(user.MapAllDataFromUser);
            return reply.Find<OvActivateItem>();
        });
    }

    private static string TextOf(Reply reply) => reply.Text;
}
