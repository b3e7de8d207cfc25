/*
 * Checks the design tables with the whole set of rules: the shipped ones must draw no complaint,
 * and a table spoiled in memory must draw the one its case names. A case edits inspection.Texts
 * first and calls Run after, because a table is read once and its sheet kept, so a later edit
 * would go unseen. xUnit builds the class anew for each case, so an edited text does not reach the
 * next one.
 */
using System.Text.RegularExpressions;

namespace Halvex.Tests.Content;

public class ContentTests
{
    readonly Inspection inspection = new();

    [Fact]
    public void The_shipped_tables_keep_every_rule()
    {
        var complaints = inspection.Run();
        // Joined by line breaks, so that one failed run shows the complaints in full.
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    /// <summary>
    /// A member left out of a row reads as 0, and some cases rest on that: the signreward row names
    /// item 20001 without a count and is told as count 0.
    /// </summary>
    [Theory]
    [InlineData("help", """{"id":1}""", "help.json line 3 (武器店): the id 1 stands in an earlier row too")]
    [InlineData("help", """{"id":1}""", "help: the game stops loading here.")]
    [InlineData("help", """{"id":9,"dsec":"错字"}""", "help.json line 2: \"dsec\" is no column of this table")]
    [InlineData("help", """{"id":"nine"}""", "help.json line 2: this is not one whole record.")]
    [InlineData("help", """{"id":9,"name":"荀龘"}""", "help.json line 2 (荀龘): the font has no 龘")]
    [InlineData("stuff", """{"id":149}""", "playerinfo.json and stuff.json: the id 149 is used twice")]
    [InlineData("playerinfo", """{"id":999,"name":"路人","open":1,"talentid":998}""",
        "playerinfo.json line 2 (路人): talentid names 998, which is not in playertalent.json")]
    [InlineData("playerinfo", """{"id":999,"quality":6}""", "quality is 6, but must be 2 to 5")]
    [InlineData("jineng", """{"id":999,"addbufftype":1,"addbufflist":"1001,"}""", "addbufflist must be numbers with one \",\" between them")]
    [InlineData("fightbuffinfo", """{"id":999,"bufftype1":2}""", "fightbuffinfo.json line 2: random must be above 0")]
    [InlineData("arrowcardinfo", """{"id":999,"desc1":"{0}和{1}"}""", "desc1 holds {1}, for which the game has no value")]
    [InlineData("arrowcardinfo", """{"id":999,"passivebufflist":"10044"}""",
        "passivebufflist names 10044, which is not in the passive effects of arrowfightbuffinfo.json")]
    [InlineData("activity", """{"id":9,"start":"1.1.2030","end":"2099/12/31 23:59:59"}""", "start and end read yyyy/MM/dd HH:mm:ss")]
    [InlineData("map_enemy", """{"mapid":1,"postion":0}""", "map_enemy.json line 2: the heroes cannot walk to it")]  // in a tree
    [InlineData("map_enemy", """{"mapid":61,"postion":243}""", "map_enemy.json line 2: the heroes cannot walk to it")]  // outside the fence
    [InlineData("citypath", """{"idx":99,"path":"1"}""", "citypath.json line 2: a neighbour does not name it in return")]
    [InlineData("shop", """{"id":9,"pricetype":6,"price":499,"itemid1":20090,"itemcount1":1}""", "begins with offer 9 ends with more")]
    [InlineData("exchangeitem", """{"idx":9,"neednum":9999,"echangeitemid":20003,"echangenum":1}""", "exchange 9 pays diamonds")]
    [InlineData("signreward", """{"day":32,"itemid":20001}""", "signreward.json line 2: item 20001, count 0:")]
    public void A_faulty_row_is_told(string table, string row, string complaint)
    {
        var text = inspection.Texts[table];
        inspection.Texts[table] = text.Insert(text.IndexOf('\n'), '\n' + row + (text.Contains("\n{") ? "," : ""));

        Assert.Contains(inspection.Run(), told => told.Contains(complaint));
    }

    [Theory]
    [InlineData("alert", "\"idx\":28,", "alert.json: the game needs a row for 28")]
    [InlineData("equipicon", "\"star\":4,\"part\":2,", "equipicon.json: the game needs a row for (part, star) (2, 4)")]
    public void A_missing_row_is_told(string table, string members, string complaint)
    {
        // The dot stops at a line break, so whole rows go and their neighbours stay. The comma
        // that ends the members keeps 28 from matching 280 too.
        inspection.Texts[table] = Regex.Replace(inspection.Texts[table], $".*{members}.*\n", "");

        Assert.Contains(complaint, inspection.Run());
    }
}
