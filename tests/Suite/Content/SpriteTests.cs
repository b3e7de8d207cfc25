/*
 * Checks the picture banks against the names and the numbering that code relies on. The two
 * theories carry bank names and patterns in their data, while the last two tests go through Banks,
 * so a new bank must be added there to be covered by them. The last test asserts nothing: it
 * writes its findings to the test output for a person to read.
 */
using System.Text.RegularExpressions;

namespace Halvex.Tests.Content;

/// <summary>The banks as the game needs them. What tables ask for is in <see cref="PictureRules"/>.</summary>
public class SpriteTests(ITestOutputHelper output)
{
    static readonly string[] Banks =
        ["Floor", "Player", "Head", "Skill", "Idle", "Equip", "Kapai", "Skin", "Pet", "Item", "MainUI", "Interface", "Actor", "Campaign", "Market"];

    [Theory]
    [InlineData("Floor", "floor_{0}", 10, 18)]
    [InlineData("Player", "Picon_{0} common_icon_energy", 0, 4)]
    [InlineData("Player", "jianxian_{0} jianxian1_{0}", 1, 2)]
    [InlineData("Skill", "soul_{0} jinengdengji", 0, 7)]
    [InlineData("Skill", "w5_whipRange_{0}", 1, 8)]
    [InlineData("Skill", "warp_{0} Tornado_{0} arc_Bomb_{0} com_airSlash_{0} Heal0Back_{0} Heal1Back_{0} Consume0_{0} Consume2_{0}", 1, 2)]
    [InlineData("Skin", "skin_91151_{0} skin_91152_{0}", 1, 2)]
    [InlineData("Item", "jian_{0:00}", 0, 11)]
    [InlineData("Item", "rank_{0} I_SilverCoin I_GoldCoin I_Diamond item_60 item_64 stuff_54 stuff_55 ui_ad", 0, 3)]
    [InlineData("MainUI", "intro_{0}", 1, 8)]
    [InlineData("MainUI", "city_{0} flag_{0}", 1, 4)]
    [InlineData("Interface", "slot_{0} card_{0} card_frame_{0}", 0, 5)]
    public void The_pictures_that_rules_name_are_painted(string bank, string names, int first, int last)
    {
        // Both ends count, hence the + 1: "jian_{0:00}" from 0 to 11 asks for the twelve names
        // jian_00 to jian_11. Names without a placeholder come out once per number, and Except
        // drops the repeats.
        var wanted = Enumerable.Range(first, last - first + 1).SelectMany(number => string.Format(names, number).Split(' '));

        Assert.Empty(wanted.Except(SpriteBank.Named(bank).ByName.Keys));
    }

    /// <summary>
    /// The soul pictures are shut out of the Skill pattern because they count from 0, as the theory
    /// above has them.
    /// </summary>
    [Theory]
    [InlineData("Skin", @"skin_\d+")]
    [InlineData("Idle", @"(idle|attack|def)_\d+|loading_idle|save")]
    [InlineData("Skill", "(?!soul).+")]
    [InlineData("Player", "jianxian1?")]
    [InlineData("Pet", ".+")]
    [InlineData("MainUI", "flag|cloud|logo_.+")]
    public void Frames_count_from_one_and_keep_their_size(string bank, string animation)
    {
        var sprites = SpriteBank.Named(bank).ByName;
        var frames = sprites.Keys.Select(name => Regex.Match(name, $@"^(?<of>{animation})_\d+$")).Where(frame => frame.Success);

        // Assert.All passes on an empty list, so a pattern that matches nothing would otherwise go
        // unnoticed.
        Assert.NotEmpty(frames);
        Assert.All(frames.GroupBy(frame => frame.Groups["of"].Value, frame => frame.Value), names =>
        {
            // Order matters as well as number: frames 1 and 3 without 2 fail, and so do 2 and 1 in
            // that order.
            Assert.Equal(names.Select((_, i) => $"{names.Key}_{i + 1}"), names);
            Assert.Single(names.DistinctBy(name => sprites[name].size));
        });
    }

    [Fact]
    public void Each_bank_begins_with_a_neutral_picture() =>
        Assert.All(Banks, bank => Assert.Equal(bank == "Floor" ? "plain_road_1" : "unknown", SpriteBank.Named(bank).All[0].name));

    /// <summary>Lists the families of which no table, document or class names a member; that is no fault while the game grows.</summary>
    [Fact]
    public void Pictures_that_nobody_asks_for()
    {
        // Cuts digits and underscores off the end, so skin_91151_2 belongs to the family skin.
        static string Family(string name) => Regex.Replace(name, @"[\d_]+$", "");
        // The optional brace keeps the start of an interpolated name: from $"card_{n}" comes the
        // word "card_{".
        var words = Sources.Texts("assets/tables", "assets/scenes", "src")
            .SelectMany(file => Regex.Matches(file.Text, @"[A-Za-z][\w-]*\{?").Select(word => word.Value)).ToHashSet();
        var families = words.Select(word => Family(word.TrimEnd('{'))).ToHashSet();
        // Such a word without its brace is a prefix, and a picture that starts with it counts as
        // asked for.
        var beginnings = words.Where(word => word.EndsWith("_{")).Select(word => word[..^1]).ToArray();

        foreach (var bank in Banks)
        {
            // The squares of a map are asked for by their place in the bank.
            var names = SpriteBank.Named(bank).All.Select(sprite => sprite.name)
                .SkipWhile(name => bank == "Floor" && !name.StartsWith("floor_"))
                .Where(name => !beginnings.Any(name.StartsWith));
            // Except also removes repeats, so a family is listed once however many pictures it
            // has.
            output.WriteLine($"{bank}: {string.Join(' ', names.Select(Family).Except(families))}");
        }
    }
}
