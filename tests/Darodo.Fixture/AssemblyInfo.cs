// Engine and game state is process-wide, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
