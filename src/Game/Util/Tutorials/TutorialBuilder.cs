/*
 * Gathers steps in order; each build copies the list, so later additions don't reach earlier
 * players.
 */
namespace Dravik.Util.Tutorials;

public sealed class TutorialBuilder
{
    readonly List<TutorialStep> steps = [];

    public TutorialBuilder Add(TutorialStep step)
    {
        steps.Add(step);
        return this;
    }

    public TutorialPlayer Build() => new([.. steps]);
}
