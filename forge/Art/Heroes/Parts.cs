namespace Halvex.Forge.Art.Heroes;

static class Parts
{
    /// <summary>The part of this name. A misspelt word in a table stops the kit instead of giving someone a wrong hat.</summary>
    public static T Named<T>(this Dictionary<string, T> parts, string name) =>
        parts.TryGetValue(name, out var part) ? part : throw new KeyNotFoundException($"Nothing is called \"{name}\". Known: {string.Join(", ", parts.Keys)}.");
}
