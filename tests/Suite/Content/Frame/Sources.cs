/*
 * Reads the .cs, .json, .xml and .tsv files under the given folders, subfolders included; folders
 * are named from the parent of Assets.Folder.
 */
namespace Halvex.Tests.Content;

/// <summary>The text files of the repository.</summary>
static class Sources
{
    public static IEnumerable<(string Name, string Text)> Texts(params string[] folders) => folders
        .SelectMany(folder => Directory.GetFiles(Path.Combine(Assets.Folder, "..", folder), "*", SearchOption.AllDirectories))
        .Where(file => Path.GetExtension(file) is ".cs" or ".json" or ".xml" or ".tsv")
        .Select(file => (Path.GetFileName(file), File.ReadAllText(file)));
}
