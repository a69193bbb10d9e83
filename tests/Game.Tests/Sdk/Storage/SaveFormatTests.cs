using System.Text;
using Quillo.Game.Sdk.Core.Ciphers;

namespace Quillo.Game.Tests.Sdk.Storage;

public sealed class SaveFormatTests
{
    [Theory]
    [InlineData("filled-save.json")]
    [InlineData("new-save.json")]
    public void A_save_is_written_back_byte_for_byte(string file)
    {
        var text = TestSave.Text(file);
        var save = new TestSave();

        Assert.True(save.Manager.FromJson(text));

        Assert.Equal(text, save.Manager.ToJson());
        Assert.Equal(0ul, save.Version);
        Assert.False(save.Manager.SyncForce);
    }

    [Fact]
    public void A_new_save_has_its_defaults_and_keeps_unset_texts_out()
    {
        var save = new TestSave();
        var text = TestSave.Text("new-save.json");
        Assert.Equal(text, save.Manager.ToJson());

        save.Now = 0;
        save.Manager.SaveToLocal();

        var cipher = new RijndaelManager(save.Preferences.Secret);
        var stored = cipher.DecryptStringFromBytes(Convert.FromBase64String(save.Preferences.GetString("StorageData")));
        Assert.Equal(RemoveNulls(text), stored);
    }

    [Fact]
    public void Texts_of_other_versions_of_the_game_are_read()
    {
        var save = new TestSave();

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
        save.Cook.StarCount = 1;
        var before = save.Manager.ToJson();

        Assert.False(save.Manager.FromJson(text));
        Assert.False(save.Manager.ReplaceWith(text, 9));

        Assert.Equal(before, save.Manager.ToJson());
        Assert.Equal(1ul, save.Version);
    }

    private static string RemoveNulls(string json)
    {
        var text = new StringBuilder(json);
        for (var end = json.Length; (end = json.LastIndexOf(":null", end - 1, StringComparison.Ordinal)) > 0;)
        {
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
