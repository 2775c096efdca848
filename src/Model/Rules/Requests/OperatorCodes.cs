namespace Orvane.Model.Rules.Requests;

/// <summary>What the operator of the regional edition answers with a number.</summary>
public static class OperatorCodes
{
    public const int No = 0, Yes = 1;

    /// <summary>Signed in, but the player still has to say who they are.</summary>
    public const int Unnamed = 2;

    /// <summary>It is too long ago that the player has proved whose the account is.</summary>
    public const int SignedOut = -1;

    /// <summary>The account has no password yet.</summary>
    public const int Passwordless = -9;
}
