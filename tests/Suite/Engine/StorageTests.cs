using System.Text.Json;

namespace Halvex.Tests;

public sealed class StorageTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("halvex");

    string SaveFile => Path.Combine(folder.FullName, "progress.json");

    public void Dispose() => folder.Delete(recursive: true);

    public class Satchel
    {
        public int size;
        public string owner;
        public PlayerItemInfo[] list;
    }

    [Theory]
    [InlineData("{}", """{"size":0,"owner":"","list":[]}""")]
    [InlineData("""{"list":null,"stray":{"a":[1]},"owner":"云|起","size":-2}""", """{"size":-2,"owner":"云|起","list":[]}""")]
    [InlineData("""{"list":[{"itemcount":3}]}""", """{"size":0,"owner":"","list":[{"itemid":0,"itemcount":3,"needitemId":0,"needitemNum":0}]}""")]
    public void A_record_is_written_whole_and_in_order(string read, string written) => Assert.Equal(written, RecordJson.Write(RecordJson.Read<Satchel>(read)));

    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("{\"size\":1")]
    [InlineData("{\"size\":\"1\"}")]
    [InlineData("{\"size\":1e10}")]
    [InlineData("{}{}")]
    public void What_is_no_record_is_refused(string text) => Assert.ThrowsAny<JsonException>(() => RecordJson.Read<Satchel>(text));

    [Fact]
    public void Preferences_keep_their_kinds_across_a_restart()
    {
        var before = new Preferences(SaveFile);
        before.SetInt("whole", 2);
        before.SetFloat("real", 2);
        before.SetString("text", "2");
        before.Flush();

        var after = new Preferences(SaveFile);
        Assert.Equal([2, 2f, "2"], after.All.Values);
        Assert.Equal((7, ""), (after.GetInt("text", 7), after.GetString("whole")));
    }

    [Fact]
    public async Task A_place_that_is_taken_for_a_moment_is_waited_for()
    {
        var obstacle = Directory.CreateDirectory(SaveFile);
        var writing = Task.Run(() => SafeFile.Write(SaveFile, "{}"u8));
        await Task.Delay(20);
        Assert.False(writing.IsCompleted);
        obstacle.Delete();
        await writing;
        Assert.Equal("{}", File.ReadAllText(SaveFile));
    }

    [Fact]
    public void What_cannot_be_read_is_kept_beside()
    {
        File.WriteAllText(SaveFile, "{\"Gold\": 5");
        var preferences = new Preferences(SaveFile);
        preferences.SetString("bag", "{\"size\":");
        Assert.Null(preferences.GetDocument<Satchel>("bag"));
        preferences.SetDocument("bag", new Satchel());
        preferences.Flush();

        Assert.Equal("{\"Gold\": 5", File.ReadAllText(SaveFile + ".unreadable1"));
        Assert.Equal("{\"size\":", new Preferences(SaveFile).GetString("bag.unreadable1"));
    }

    [Theory]
    [InlineData("true")]
    [InlineData("null")]
    [InlineData("{\"a\":[1]}")]
    [InlineData("1e99")]
    [InlineData("\"\\ud83d\"")]
    public void One_strange_value_is_set_aside_and_the_rest_is_read(string json)
    {
        File.WriteAllText(SaveFile, $"\uFEFF{{\"odd\":{json},\"Gold\":5}}");
        var preferences = new Preferences(SaveFile);
        preferences.Flush();
        Assert.Equal(["odd"], preferences.SetAside);

        var next = new Preferences(SaveFile);
        Assert.Equal((5, json, false), (next.GetInt("Gold"), next.GetString("odd.unreadable1"), next.Has("odd")));
        Assert.Empty(next.SetAside);
    }

    [Fact]
    public void The_last_good_start_stands_in_for_a_file_that_is_gone_or_cannot_be_read()
    {
        File.WriteAllText(SaveFile, """{"Gold":5}""");
        StartAndEnd();
        File.WriteAllText(SaveFile, """{"Gold":5,"Silver":true}""");
        StartAndEnd();
        foreach (var damage in (Action[])[() => File.WriteAllText(SaveFile, "\0\0\0"), () => File.Delete(SaveFile), () => File.WriteAllText(SaveFile, "{}")])
        {
            damage();
            Assert.True(StartAndEnd().FellBack);
            Assert.Equal((5, false), (StartAndEnd().GetInt("Gold"), StartAndEnd().FellBack));
        }
    }

    [Theory]
    [InlineData("""{"Silver":7,"Gold":6,"bag":"{}","Diamo""", """{"Gold":5,"Diamond":4}""", """{"Gold":6,"Diamond":4,"Silver":7,"bag":"{}"}""")]
    [InlineData("""{"Silver":7,"Gold":6""", """{"Gold":55}""", """{"Gold":55,"Silver":7}""")]     // it may have been 60
    [InlineData("""{"Silver":7,"Gold":6,""", null, """{"Silver":7,"Gold":6}""")]
    [InlineData(null, """{"Silver":7,"Gold":5""", """{"Silver":7}""")]
    [InlineData("[1]", "", "{}")]
    public void Whatever_can_be_read_of_a_file_and_its_copy_is_kept_and_the_newer_counts(string? file, string? copy, string expected)
    {
        if (file != null)
            File.WriteAllText(SaveFile, file);
        if (copy != null)
            File.WriteAllText(SaveFile + ".good", copy);

        var preferences = StartAndEnd();

        Assert.Equal(expected, JsonSerializer.Serialize(preferences.All));
        Assert.Equal(file ?? copy, File.ReadAllText(preferences.UnreadableFile!));
    }

    [Fact]
    public void What_cannot_be_read_of_a_file_comes_back_from_the_last_good_start_unless_that_had_nothing_better()
    {
        File.WriteAllText(SaveFile, """{"Gold":5,"bag":"{\"size\":71}","purse":"{"}""");
        StartAndEnd();
        File.WriteAllText(SaveFile, """{"Gold":6,"bag":"{\"si","purse":"{\"","Silver":7}""");
        StartAndEnd();  // and nobody has read the bag

        File.WriteAllText(SaveFile, File.ReadAllText(SaveFile).Replace("6", "\"many\""));
        var preferences = StartAndEnd();
        Assert.Equal((6, 71, 7), (preferences.GetInt("Gold"), preferences.GetDocument<Satchel>("bag")!.size, preferences.GetInt("Silver")));
        Assert.Null(preferences.GetDocument<Satchel>("purse"));
        Assert.Equal(["Gold", "bag", "purse"], preferences.SetAside);
        Assert.Equal(["Gold", "bag"], preferences.TakenBack);
        Assert.Equal("{\"si", preferences.GetString("bag.unreadable1"));
    }

    [Fact]
    public void Only_its_owner_can_read_a_saved_game()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "There the folder has the rights.");
        File.WriteAllText(SaveFile, """{"Gold":5}""");
        var preferences = StartAndEnd();
        preferences.SetInt("Gold", 6);
        preferences.Flush();
        preferences.KeepAsReplaced();
        File.WriteAllText(SaveFile, "{");
        StartAndEnd();
        Assert.Equal(4, folder.GetFiles().Length);
        Assert.All(folder.GetFiles(), file => Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, file.UnixFileMode));
    }

    [Fact]
    public void A_saved_game_that_is_a_link_stays_one()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "There it takes an administrator to make one.");
        var drive = folder.CreateSubdirectory("drive");
        File.CreateSymbolicLink(SaveFile, Path.Combine(drive.FullName, "mine.json"));
        for (var start = 0; start < 2; start++)
        {
            var preferences = new Preferences(SaveFile);
            Assert.Equal(start, preferences.GetInt("Gold"));
            preferences.SetInt("Gold", start + 1);
            preferences.Flush();
        }
        Assert.Contains("2", File.ReadAllText(Assert.Single(drive.GetFiles()).FullName));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_another_program_puts_in_the_place_of_a_running_game_is_kept_once_and_a_mere_touch_makes_no_copy(bool isLink)
    {
        Assert.SkipWhen(isLink && OperatingSystem.IsWindows(), "There it takes an administrator to make one.");
        var file = isLink ? Path.Combine(folder.CreateSubdirectory("drive").FullName, "mine.json") : SaveFile;
        File.WriteAllText(file, "\uFEFF{\"Gold\":1}");
        if (isLink)
            File.CreateSymbolicLink(SaveFile, file);
        var preferences = new Preferences(SaveFile);
        for (var day = 2; day <= 4; day++)
        {
            File.SetLastWriteTimeUtc(file, DateTime.UnixEpoch.AddDays(day));
            Save(day);
        }
        Assert.Equal((null, 1), (preferences.TakeForeign(), folder.GetFiles().Length));

        for (var evening = 1; evening <= 2; evening++)
        {
            var kept = $"{SaveFile}.replaced{evening}";
            File.WriteAllText(file + ".brought", $"{{\"Gold\":{evening}");
            File.Move(file + ".brought", file, overwrite: true);

            var obstacle = Directory.CreateDirectory(kept + ".new");
            Save(5);
            Assert.Equal((false, $"{{\"Gold\":{evening}"), (preferences.SaveFailure == null, File.ReadAllText(file)));
            obstacle.Delete();

            Save(6);
            Save(7);
            Assert.Equal((kept, null, null), (preferences.TakeForeign(), preferences.TakeForeign(), preferences.SaveFailure));
            Assert.Equal(($"{{\"Gold\":{evening}", 7), (File.ReadAllText(kept), new Preferences(SaveFile).GetInt("Gold")));
        }

        void Save(int gold)
        {
            preferences.SetInt("Gold", gold);
            preferences.Flush();
        }
    }

    Preferences StartAndEnd()
    {
        var preferences = new Preferences(SaveFile);
        preferences.KeepAsLastGood();
        preferences.Flush();
        return preferences;
    }
}
