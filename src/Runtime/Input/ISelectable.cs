namespace Orvane.Runtime;

/// <summary>A component whose object is selected when the player presses it.</summary>
public interface ISelectable
{
    void OnSelect(bool isSelected);
}
