// There is one game at a time in a process.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
[assembly: Dravik.Tests.Seeded]
