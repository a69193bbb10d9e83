/*
 * Checks which invitation code a save keeps and what the player is told about it. The first test
 * sends codes through InvitationModel after a login and collects the texts of ConfirmWindowEvent;
 * the second does so on a device whose ServerAccess has an empty secret. The third reads codes
 * from card text and needs no device.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sharing;
using Quillo.Game.Social.Friends;
using Quillo.Game.Tests.Net;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Social;

public sealed class InvitationTests : ServerTest
{
    [Fact]
    public void The_first_friend_who_invites_a_player_counts()
    {
        var device = StartGame();
        var told = new List<string>();
        device.Get<EventManager>().Subscribe<ConfirmWindowEvent>(raised => told.Add(raised.DescString));
        var invitation = device.Get<InvitationModel>();
        Assert.True(device.Login());
        // The code that ShareModel itself gives out is answered too, but nothing is stored.
        invitation.Accept(ShareModel.InviteCode);
        Assert.Empty(device.Common.InviteCode);
        foreach (var code in new[] { "7", "8", "7" })
            invitation.Accept(code);
        Assert.Equal("7", device.Common.InviteCode);
        // With this flag set, even the stored code is answered with "late".
        device.Cook.IsSentBeInvited = true;
        invitation.Accept("7");
        // One text for each Accept, in order: ShareModel's code, 7, 8, 7 again, and 7 after the
        // flag. Only what follows the last underscore is compared.
        Assert.Equal(["late", "invited", "late", "invited", "late"], told.Select(static text => text[(text.LastIndexOf('_') + 1)..]));
    }

    [Fact]
    public void A_game_with_a_server_of_its_own_promises_nothing_for_a_card()
    {
        using var device = new TestDevice(new ServerAccess(Server.Address.TrimEnd('/'), Secret: ""), new PreferenceStore());
        var told = new List<string>();
        device.Get<EventManager>().Subscribe<ConfirmWindowEvent>(raised => told.Add(raised.DescString));
        device.Get<InvitationModel>().Accept("7");
        Assert.Equal("&key.UI_invited_plain", Assert.Single(told));
        Assert.Empty(device.Common.InviteCode);
        Assert.False(ShareModel.InvitationPays);
        Assert.DoesNotContain("http", ShareModel.Invitation);
    }

    /// <summary>
    /// Leading zeros go, so 0012 gives 12; zero itself, further characters after the digits or a
    /// missing prefix give null.
    /// </summary>
    [Theory]
    [InlineData("BUN-0012", "12")]
    [InlineData("bun-12345", "12345")]
    [InlineData("BUN-0000", null)]
    [InlineData("BUN-1&x=2", null)]
    [InlineData("TUNA", null)]
    public void A_card_is_known_by_its_code(string text, string? code) => Assert.Equal(code, InvitationCard.Read(text));
}
