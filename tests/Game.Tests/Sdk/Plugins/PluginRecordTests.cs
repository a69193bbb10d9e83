/*
 * Checks the records and helpers through which plug-ins and the game exchange data: products and
 * users packed into rows of texts, statistics events, reusable messages, and small tools for
 * numbers, lists and pooled objects. Decoders take the row and the index at which to start, so a
 * wrong index shifts the meaning of all fields after it. The statistics test sends events through
 * a group to two recording providers and compares what both have heard.
 */
using System.Text.Json;
using Quillo.Game.Sdk.Plugins.Collections;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Game.Sdk.Plugins.Records.Messages;
using Quillo.Game.Sdk.Plugins.Roles;

namespace Quillo.Game.Tests.Sdk.Plugins;

/// <summary>What plug-ins and the game pass on to each other.</summary>
public sealed class PluginRecordTests : GameTest
{
    [Fact]
    public void Products_travel_as_texts()
    {
        var gems = new ProductInfo { ProductId = "gems", Price = 99, Title = "Gems", Description = "" };
        var text = Util.EncodeStructString([.. gems.Encode(), .. gems.Encode(), "rest"]);
        var fields = Util.DecodeStructString(text);
        // The description stands before the title, although the record above names them the other
        // way round.
        Assert.Equal(["gems", "2", "99", "", "Gems"], fields.Take(5));
        // Both products are found one behind the other, and the odd "rest" after them is ignored.
        Assert.Equal([gems, gems], ProductInfo.DecodeMany(fields, 0));
        Assert.Null(ProductInfo.Decode(fields, 7));
        // Started one field late, "gems" is skipped and the empty description stands where the
        // price belongs, so this throws. Too few fields, as from index 7, give null instead.
        Assert.Throws<FormatException>(() => ProductInfo.Decode(fields, 1));
        // The character U+0002 separates the items, and two in a row enclose an empty one.
        Assert.Equal(["a", "", "b"], Util.DecodeEngineMessage("a\u0002\u0002b"));
        Assert.Empty(Util.DecodeStructString(null));
    }

    [Fact]
    public void A_player_is_read_as_far_as_the_fields_go()
    {
        ExpectsProblems = true;
        // The fifth field is the status and the sixth a list of permission numbers. In "1,x,4" the
        // x is logged and skipped, and the numbers around it still count.
        var user = UserInfo.Decode(["7", "Ada", "s3cret", "", "2", "1,x,4"], 0)!;
        Assert.Equal(("Ada", LoginStatus.UserLogin), (user.UserName, user.Status));
        Assert.Equal([UserPermission.LoginToken, UserPermission.FriendList], user.UserPermissions);
        Assert.Contains("x is not a valid permission number", Assert.Single(Log).Text, StringComparison.Ordinal);

        Assert.Equal(("Ada", ""), (UserInfo.Decode(["7", "Ada"], 1)!.UserId, UserInfo.Decode(["7", "Ada"], 1)!.UserName));
        Assert.Null(UserInfo.Decode([], 0));
        // A status that is missing is accepted, as in the two-field rows above, but one that is
        // present has to be a number; even an empty text throws.
        Assert.Throws<FormatException>(() => UserInfo.Decode(["7", "Ada", "", "", "guest"], 0));
        Assert.Throws<FormatException>(() => UserInfo.Decode(["7", "Ada", "", "", ""], 0));
    }

    /// <summary>
    /// A part of 0.01 of 0 to 10 is 0.1 and becomes 1. The row with 0.1f guards the precision: as a
    /// double it is slightly above 0.1, and ten times that would round up to 2. Parts above 1 stop
    /// at the upper end, and with the bounds swapped a part of 0 still gives the smaller one.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0, 10, 5)]
    [InlineData(0.01f, 0, 10, 1)]
    [InlineData(0.1f, 0, 10, 1)]
    [InlineData(1.5f, 0, 10, 10)]
    [InlineData(0, 10, 0, 0)]
    public void A_part_of_a_range_is_rounded_up(float part, int a, int b, int expected) => Assert.Equal(expected, Util.Float01MapToInteger(part, a, b));

    [Fact]
    public void Emoji_are_left_out() => Assert.Equal("Ada é 饭", Util.RemoveEmojiFromString("Ada\U0001F600 é 饭"));

    [Fact]
    public void All_statistics_hear_who_has_signed_in_and_paid_but_not_what_proves_it()
    {
        var (first, second) = (new Statistics(""), new Statistics("tracker"));
        var group = new GroupDataStatProvider();
        Assert.Null(group.GetTrackeeID());
        group.AddService(first);
        group.AddService(second);
        // Added a second time on purpose: if that counted, the first provider would hear events
        // twice and the two lists below would differ.
        group.AddService(first);
        group.TrackLogin(new DataStatLogin("7"), 0);
        group.TrackPurchase(new DataStatPurchase { UserId = "7", Revenue = 99 }.CopyPaymentInfo(new PaymentInfo { ProductId = "gems", PurchaseReceipt = "s3cret" }), 0);
        group.TrackLaunch(0);

        // The first provider has an empty id, which is passed over for the next one; a group
        // without providers gives null.
        Assert.Equal("tracker", group.GetTrackeeID());
        Assert.Equal(first.Events, second.Events);
        Assert.Equal(("login", """{"userId":"7"}"""), first.Events[0]);
        var paid = JsonDocument.Parse(first.Events[1].Info).RootElement;
        Assert.Equal(("inAppPurchase", "gems", 99), (first.Events[1].Id, paid.GetProperty("productId").GetString(), paid.GetProperty("revenue").GetInt32()));
        // CopyPaymentInfo takes over the product but the receipt must not reach the statistics,
        // which go to others.
        Assert.DoesNotContain("s3cret", first.Events[1].Info, StringComparison.Ordinal);
        Assert.Equal(("launchApp", ""), first.Events[2]);
    }

    [Fact]
    public void A_message_can_be_used_again()
    {
        var message = new MSGPayment { Msg = MessageType.PayOver, PluginId = "till", Context = "shelf", Error = SDKError.None };
        message.Clear();
        Assert.Equal((MessageType.None, "", "", null), (message.Msg, message.PluginId, message.Context, message.Error));
    }

    [Fact]
    public void Things_in_a_row_are_found_and_listed()
    {
        string[] letters = ["a", "b", "c"];
        Assert.Equal((1, -1, 2, -1), (letters.IndexOfEx("b"), letters.IndexOfEx("d"), letters.IndexOfEx(static letter => letter == "c"), letters.IndexOfEx(condition: null)));
        // Items are followed by a comma and a line break, the last one included; a null array is
        // written like an empty one.
        Assert.Equal("n = {\n\t1,\n\t2,\n}", new[] { 1, 2 }.ToStringEx("n"));
        Assert.Equal("n = {\n\t<1>,\n}", new[] { 1 }.ToStringEx("n", static number => $"<{number}>"));
        Assert.Equal("n = {\n}", ((int[]?)null).ToStringEx("n"));
    }

    [Fact]
    public void Free_objects_are_used_again_and_half_of_them_can_go()
    {
        var pools = Manager<ObjectPool>.Instance;
        var pool = pools.Get<List<int>>();
        Assert.Same(pool, pools.Get<List<int>>());
        List<int>[] used = [.. Enumerable.Range(0, 5).Select(_ => pool.AllocTyped())];
        // Six lists and a text are handed back, but the repeated list and the text must not be
        // kept. That leaves 5 free, which Shrink halves to 2. The pool gives out the last one
        // first, hence used[1] before used[0]; had the repeated list counted, 3 would be left and
        // used[2] would come first.
        foreach (var item in used.Append(used[4]).Append<object>("no list"))
            pool.Free(item);
        pools.Shrink();
        Assert.Equal<object>([used[1], used[0]], [pool.Alloc(), pool.Alloc()]);
        Assert.DoesNotContain(pool.AllocTyped(), used, ReferenceEqualityComparer.Instance);
    }

    private sealed class Statistics(string id) : IDataStatProvider
    {
        public List<(string Id, string Info)> Events { get; } = [];

        public PluginDefine Define { get; } = new();

        public void Initialize()
        {
        }

        public void DisposePlugin(string pluginName)
        {
        }

        /// <summary>
        /// The time is left out, so that events compare by id and content alone.
        /// </summary>
        public void TrackEvent(string eventId, long secondsInUTC, string info) => Events.Add((eventId, info));

        public string GetTrackeeID() => id;

        public string GetTrackerUrl(string name) => "";
    }
}
