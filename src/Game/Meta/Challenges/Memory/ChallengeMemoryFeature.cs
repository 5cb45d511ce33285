namespace Dravik.Meta.Challenges.Memory;

/// <summary>A few blocks are numbered, and have to be tapped in that order; from the first tap on, by heart.</summary>
public sealed class ChallengeMemoryFeature : Feature
{
    public ChallengeMemoryFeature(Contexts contexts)
    {
        Add(new SetMemoryPositionsSystem(contexts));
        Add(new MemoryProgressSystem(contexts));
        Add(new MemoryStartSystem(contexts));
    }
}
