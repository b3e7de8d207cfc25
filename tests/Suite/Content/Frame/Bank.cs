using System.Text.Json.Nodes;

namespace Halvex.Tests.Content;

/// <summary>The sprite banks as the art forge painted them.</summary>
static class Bank
{
    /// <summary>The names of each picture, in the bank's order; its own name comes first.</summary>
    public static IEnumerable<string[]> Pictures(string bank) =>
        JsonNode.Parse(File.ReadAllText(Assets.PathOf($"sprites/{bank}.json")))!["sprites"]!.AsArray()
            .Select(sprite => (sprite!["aliases"]?.AsArray() ?? []).Prepend(sprite["name"]).Select(name => (string)name!).ToArray());
}
