using Xunit.Sdk;
using Xunit.v3;

// There is one world and one HalvexManager.instance in a process.
[assembly: Parallelization(Mode = ParallelMode.None)]
