namespace Orvane.Model.Records.Account;

/// <summary>A letter from outside the game, which no post brings here.</summary>
public sealed class Letter : OvObject
{
    /// <summary>The reader's mail address or telephone number.</summary>
    [Wire] public string Address { get; set; } = "";

    [Wire] public string Text { get; set; } = "";
}
