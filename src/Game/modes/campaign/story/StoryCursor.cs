namespace Halvex;

/// <summary>The place in a story. It begins at the table's first line and follows the numbers until one is missing.</summary>
public class StoryCursor(Dictionary<int, StoryBaseInfo> liststoryinfo)
{
    const int End = 9999;

    int storyindex = liststoryinfo.Keys.FirstOrDefault(number => number < End, End);

    public StoryBaseInfo? Next() => storyindex < End && liststoryinfo.ContainsKey(storyindex) ? liststoryinfo[storyindex++] : null;

    public void Skip() => storyindex = End;
}
