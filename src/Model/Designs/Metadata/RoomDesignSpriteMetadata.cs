namespace Orvane.Model.Designs.Metadata;

/// <summary>What a room sprite changes beside the room itself.</summary>
public sealed class RoomDesignSpriteMetadata : LookMetadata;
