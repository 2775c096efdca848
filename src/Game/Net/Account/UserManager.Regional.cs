namespace Orvane.Game.Net.Account;

/// <summary>What only the regional edition asks: captains and their names.</summary>
public sealed partial class UserManager
{
    /// <summary>The reply's text holds a name that no one has.</summary>
    public void CreateRoleRandomNameRequest(Action<Outcome<string>>? handler) =>
        Send(Request.Json("/WebApi/CreateUserAndAI/GetRandomName").With("argument", 0).Signed(), handler,
            TextOf, "RequestStarBoxStoreData");

    /// <summary>Makes the captain and the first ship.</summary>
    public void CreateRoleRequest(Action<Outcome>? del, int genderType, int raceType, string starshipName, int shipDesignId) =>
        Send(Request.Get("/WebApi/CreateUserAndAI/SetUserInfoAndCreateShip").With("genderType", genderType).With("raceType", raceType)
            .With("starshipName", starshipName).With("shipDesignId", shipDesignId).Signed(), del);

    public void RenameRequest(string newName, Action<Outcome>? handler) =>
        Send(Request.Json("/WebApi/UserService/ChangeUserName").With("userName", newName).About(My.User).Signed(), handler);

    public void RequestLoginCheck(Action<Outcome<string>>? handler) =>
        Send(Request.Json("/WebApi/UserService/LoginCheck").With("argument", 0).Signed(), handler, TextOf);

    private static string TextOf(Reply reply) => reply.Text;
}
