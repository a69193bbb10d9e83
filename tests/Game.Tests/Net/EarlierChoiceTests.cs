using Quillo.Engine.Preferences;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.Tests.Net;

/// <summary>An earlier version of the game was closed before it was settled whose kitchen lies here, and this one goes on.</summary>
public sealed class EarlierChoiceTests : ServerTest
{
    /// <summary>Ada has come to level 30 on the server, and to 31 where a kitchen is told apart from that.</summary>
    /// <param name="mark">What the earlier version has noted.</param>
    /// <param name="player">Who has signed in.</param>
    /// <param name="kitchen">Whose kitchen lies here.</param>
    /// <param name="levels">The level at which that player goes on, and Ada's when she is back.</param>
    /// <param name="questions">How often somebody chooses, who then keeps what lies here.</param>
    [Theory]
    [InlineData(1, "ada", "a guest", "31 31", 1)]
    [InlineData(2, "chidi", "ada", "0 30", 0)]
    [InlineData(3, "chidi", "ada", "0 31", 1)]
    public void Everybody_goes_on_with_their_own_kitchen(int mark, string player, string kitchen, string levels, int questions)
    {
        var home = StartGame();
        SignIn(home, "ada");
        home.Cook.MaxLevel = 30;
        home.Upload();

        // No two kitchens begin at the same moment.
        ClockShift = TimeSpan.FromMinutes(1);
        var preferences = new PreferenceStore();
        var before = StartGame(preferences);
        SignIn(before, player);
        Leave(before, kitchen == "ada" ? home : StartGame(), isSent: mark == 2);
        preferences.SetInt("SaveChoiceOpen", mark);

        var now = StartGame(preferences);
        var asked = Settle(now, now.Get<AccountManager>().Login);
        var first = now.Cook.MaxLevel;
        asked += SignIn(now, "ada");
        Assert.Equal((levels, questions), ($"{first} {now.Cook.MaxLevel}", asked));
    }

    /// <summary>This version has put Bruno's kitchen away at level 30, and the earlier one at 31.</summary>
    [Fact]
    public void What_was_won_after_going_back_to_an_earlier_version_is_found()
    {
        var game = StartGame();
        SignIn(game, "bruno");
        game.Cook.MaxLevel = 31;
        game.Get<StorageManager>().CountAllAsPlay();
        game.Get<StorageManager>().PutAway($"{game.Common.PlayerId}");
        game.Common.Extensions.Clear();
        game.Cook.MaxLevel = 30;
        SignIn(game, "ada");
        SignIn(game, "bruno");
        Assert.Equal(31, game.Cook.MaxLevel);
    }

    /// <summary>It is not the one of who has signed in, and has once come from the server.</summary>
    private static void Leave(TestDevice device, TestDevice from, bool isSent)
    {
        if (!isSent)
            from.Cook.MaxLevel = 31;
        var (save, common) = (device.Get<StorageManager>(), device.Common);
        var (player, account) = (common.PlayerId, common.FacebookId);
        save.ReplaceWith(from.Get<StorageManager>().ToJson(), version: 500);
        (device.Common.PlayerId, device.Common.FacebookId) = (player, account);
        save.Versions = new SaveVersions(500, 0, 0);
        save.SaveToLocal();
    }

    private static int SignIn(TestDevice device, string name) =>
        Settle(device, (end, _) => device.Get<AccountManager>().LoginWithFacebook(SignIn(name), end));

    /// <returns>How often the player was asked.</returns>
    private static int Settle(TestDevice device, Action<Action<bool>, Action?> login)
    {
        var exchange = device.Get<ProfileExchange>();
        bool? isIn = null;
        login(result => isIn = result, null);
        device.Until(() => isIn is not null || exchange.InConflict);
        if (!exchange.InConflict)
            return 0;
        exchange.ResolveProfileConfict(exchange.InConflictProfile!, useServer: false);
        device.Until(() => isIn == true);
        return 1;
    }
}
