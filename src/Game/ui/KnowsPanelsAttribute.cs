namespace Halvex;

/// <summary>Marks what steers or draws panels without being one. No rule may name it.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class KnowsPanelsAttribute : Attribute;
