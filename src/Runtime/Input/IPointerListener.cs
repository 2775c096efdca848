namespace Orvane.Runtime;

/// <summary>A component that hears of the pointer on its object and on everything below it.</summary>
public interface IPointerListener
{
    void OnPointer(PointerEvent e);
}
