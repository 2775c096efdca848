namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Ready-made orders for rooms and crew, and to whom the player has given which.</summary>
public sealed class BeginnerAIListData : RegionalReply
{
    public BeginnerAIDesign[] BeginnerAIList { get; set; } = [];
    public BeginnerAIRecordDesign[] Records { get; set; } = [];
}

public sealed class BeginnerAIDesign
{
    public const int ForRooms = 0, ForCrew = 1;

    public int BeginnerAIId { get; set; }
    public int RootRoomDesignId { get; set; }

    /// <summary>The book that holds the orders.</summary>
    public int ItemDesignId { get; set; }

    public string? Name { get; set; }
    public int SortIndex { get; set; }

    public int TargetType { get; set; }

    public string? SpriteKey { get; set; }
    public int Lv { get; set; }
    /// <summary>How bold they are, from 0 to 2.</summary>
    public int AIType { get; set; }
    public string? Description { get; set; }
}

public sealed class BeginnerAIRecordDesign
{
    public int Id { get; set; }
    public int UserId { get; set; }
    public int TargetType { get; set; }
    public int TargetId { get; set; }
    public int BeginnerAIId { get; set; }
    public string? UpdateDate { get; set; }
}
