namespace Orvane.Model.Shared.Enums;

public enum TaskDesignFlagsType
{
    None = 1,
}
