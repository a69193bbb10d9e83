/*
 * Checks the text form of a save: old files keep their members and order, unknown members are
 * tolerated, broken texts are refused as a whole, and a new beginning leaves nothing behind. The
 * tests load and write through the manager of a TestSave and compare the results as JSON trees
 * with FindChanges, which names the path of a difference. RemoveNulls turns the manager's text
 * into the shorter form that is stored on the device.
 */
using System.Text;
using System.Text.Json.Nodes;
using Quillo.Game.Sdk.Core.Ciphers;

namespace Quillo.Game.Tests.Sdk.Storage;

public sealed class SaveFormatTests
{
    /// <summary>Both files were written by an older version of the game. What has come since then may stand between their members.</summary>
    [Theory]
    [InlineData("filled-save.json")]
    [InlineData("new-save.json")]
    public void An_old_save_is_read_and_written_back_with_the_same_members_in_the_same_order(string file)
    {
        var text = TestSave.Text(file);
        var save = new TestSave();

        Assert.True(save.Manager.FromJson(text));

        Assert.Empty(FindChanges(JsonNode.Parse(text), JsonNode.Parse(save.Manager.ToJson()), "$"));
        // Loading is not a change by the player: it neither raises the version nor asks for a
        // save.
        Assert.Equal(0ul, save.Version);
        Assert.False(save.Manager.SyncForce);
    }

    [Fact]
    public void A_new_save_has_its_defaults_and_keeps_unset_texts_out()
    {
        var save = new TestSave();
        Assert.Empty(FindChanges(JsonNode.Parse(TestSave.Text("new-save.json")), JsonNode.Parse(save.Manager.ToJson()), "$"));

        save.Now = 0;
        save.Manager.SaveToLocal();

        var cipher = new RijndaelManager(save.Preferences.Secret);
        // Undoes the storing step by step: the preference holds Base64 of the enciphered text, and
        // the key comes from the secret of the same preferences. ToJson writes unset texts as
        // null, whereas the stored text omits them.
        var stored = cipher.DecryptStringFromBytes(Convert.FromBase64String(save.Preferences.GetString("StorageData")));
        Assert.Equal(RemoveNulls(save.Manager.ToJson()), stored);
    }

    [Fact]
    public void Texts_of_other_versions_of_the_game_are_read()
    {
        var save = new TestSave();

        // Covers an unknown root, an unknown member, a null for a text, and the two parts of an
        // amount in reverse order. The amount of 4 rather than 3 shows that both parts count.
        Assert.True(save.Manager.FromJson("""
            {
              "StorageOther": { "a": [1, { "b": null }] },
              "StorageCook": {
                "starCount": 5, "retired": { "a": [] }, "resVersion": null,
                "cookingDiamond": { "_vc1": 3, "_vc0": 0.0625 }
              }
            }
            """));

        Assert.Equal(5, save.Cook.StarCount);
        Assert.Equal("", save.Cook.ResVersion);
        Assert.Equal(4, save.Cook.CookingDiamond.GetValue());
        Assert.Equal("", save.Common.Email);
    }

    /// <summary>Amounts in two numbers survive a reset, so that this is easily forgotten for a new one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_begins_anew_has_nothing_of_the_player_before(bool isAllDeleted)
    {
        var save = new TestSave();
        var empty = Read();
        var text = JsonNode.Parse(TestSave.Text("filled-save.json"))!;
        // Looks for amounts among the direct members of the root records, recognised by their
        // _vc1. A newly added amount is thus included without a change here, and one that is not
        // reset shows up by its path.
        var all = empty.AsObject().SelectMany(static root => root.Value!.AsObject().Select(member => (Root: root.Key, member.Key, member.Value)));
        var amounts = all.Where(static member => member.Value is JsonObject record && record.ContainsKey("_vc1")).ToArray();
        foreach (var (root, name, _) in amounts)
            text[root]![name] = new JsonObject { ["_vc0"] = 1, ["_vc1"] = 1122 };
        // Without this check the test could pass with no amounts found.
        Assert.NotEmpty(amounts);
        Assert.True(save.Manager.FromJson(text.ToJsonString()));
        // Proves that the amounts were really loaded before they are reset: _vc0 of 1 adds 8 to
        // the 1122.
        Assert.Equal(1130, save.Cook.DebrisRed.GetValue());

        if (isAllDeleted)
            save.Manager.ClearAll();
        else
            save.Manager.BeginAnew();

        // What says which device it is stays.
        save.Common.DeviceId = save.Common.FirebaseInstanceId = save.Common.Locale = save.Common.OrigLocale = "";
        save.Common.UpdatedAt = 0;
        Assert.Empty(FindChanges(empty, Read(), "$"));

        // A text may be null in a fresh save and empty after a reset; both are written alike here,
        // so that this does not count as a difference.
        JsonNode Read() => JsonNode.Parse(save.Manager.ToJson().Replace(":null", ":\"\"", StringComparison.Ordinal))!;
    }

    /// <summary>
    /// Several rows put a valid starCount of 5 before the faulty part, so a reader that applied
    /// values as it went would be caught. 5000000000 is a valid number but exceeds an int, and the
    /// last row has one sound root and one broken one.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("""{"StorageCook":{"starCount":5}""")]
    [InlineData("""{"StorageCook":{"starCount":"5"}}""")]
    [InlineData("""{"StorageCook":{"starCount":5.5}}""")]
    [InlineData("""{"StorageCook":{"starCount":5000000000}}""")]
    [InlineData("""{"StorageCook":{"starCount":5,"saleData":1}}""")]
    [InlineData("""{"StorageCook":{"starCount":5,"saleData":[]}}""")]
    [InlineData("""{"StorageCook":{"starCount":5,"restaurantData":{"a":{}}}}""")]
    [InlineData("""{"StorageCook":{"starCount":5},"StorageMain":[]}""")]
    public void A_broken_text_changes_nothing(string text)
    {
        var save = new TestSave();
        // Differs from both the default and the 5 in the texts, and accounts for the one step
        // expected at the end.
        save.Cook.StarCount = 1;
        var before = save.Manager.ToJson();

        Assert.False(save.Manager.FromJson(text));
        Assert.False(save.Manager.ReplaceWith(text, 9));

        Assert.Equal(before, save.Manager.ToJson());
        Assert.Equal(1ul, save.Version);
    }

    /// <summary>Where the new text has lost a member of the old one, moved it or changed its value or type.</summary>
    private static IEnumerable<string> FindChanges(JsonNode? old, JsonNode? now, string path)
    {
        if (old is not JsonObject record || now is not JsonObject written)
            return old?.ToJsonString() == now?.ToJsonString() ? [] : [$"{path}: {old?.ToJsonString()} became {now?.ToJsonString()}"];

        var kept = written.Select(static member => member.Key).Where(record.ContainsKey);
        var names = record.Select(static member => member.Key).ToList();
        return names.SequenceEqual(kept)
            ? names.SelectMany(name => FindChanges(record[name], written[name], $"{path}.{name}"))
            : [$"{path}: members are missing or stand in another order: {string.Join(", ", names)}"];
    }

    private static string RemoveNulls(string json)
    {
        var text = new StringBuilder(json);
        // Searches the unchanged json from the end while text is being cut. Cuts therefore lie
        // behind the next find, and positions in json stay valid for text.
        for (var end = json.Length; (end = json.LastIndexOf(":null", end - 1, StringComparison.Ordinal)) > 0;)
        {
            // The closing quote of the name is at end - 1, so the search for the opening one
            // starts before it. In {"a":1,"b":null} end is 10, start 7 and length 8; with the
            // comma at 6, nine characters go and {"a":1} remains.
            var start = json.LastIndexOf('"', end - 2);
            var length = end + ":null".Length - start;
            if (json[start - 1] == ',')
                text.Remove(start - 1, length + 1);
            else
                text.Remove(start, length + 1);
        }

        return text.ToString();
    }
}
