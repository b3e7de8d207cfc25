namespace Halvex.Forge.Art;

/// <summary>Looks up words from the tables. A misspelt one stops the forge instead of giving someone a wrong hat.</summary>
static class Names
{
    public static T Named<T>(this Dictionary<string, T> known, string name) => known.TryGetValue(name, out var found)
        ? found
        : throw new KeyNotFoundException($"Nothing is called \"{name}\". Known: {string.Join(", ", known.Keys)}.");
}
