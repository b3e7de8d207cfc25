// There is one world and one HalvexManager.instance in a process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
