// The scene, the tweens and the log are one for the whole program.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
