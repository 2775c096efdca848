namespace Orvane.Model.Shared.Enums;

public enum TaskDesignFlagsType
{
    None = 1,

    /// <summary>Only members are asked to do the task.</summary>
    ForMembers = 2,
}
