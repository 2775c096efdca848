namespace Orvane.Runtime;

/// <summary>Steps the animators after the tweens.</summary>
internal sealed class Animators
{
    private readonly List<Animator> running = [], stepping = [];

    public void Enter(Animator animator) => running.Add(animator);
    public void Leave(Animator animator) => running.Remove(animator);

    public void Step(Stage stage)
    {
        // From a list of its own, because an event may hide and show objects.
        stepping.Clear();
        stepping.AddRange(running);
        foreach (Animator animator in stepping)
        {
            try
            {
                if (animator.IsRunning) animator.Step(stage.Clock);
            }
            catch (Exception error) when (stage.Handles(error)) { }
        }
    }
}
