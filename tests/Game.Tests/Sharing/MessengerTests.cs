/*
 * Checks which way a shared message takes: through the social network's messenger, or through the
 * device's share sheet. Both are replaced by recorders set as services on the Stage, and
 * ShareModel is called as the game would call it. Achievements and messenger invitations go to the
 * messenger, general invitations straight to the sheet, which also steps in when the messenger is
 * missing.
 */
using System.Reflection;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Plugins.Login;
using Quillo.Game.Sharing;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Sharing;

/// <summary>Where players show others what they have done, on a device with more ways than a desktop has.</summary>
public sealed class MessengerTests : HomeTest
{
    [Fact]
    public void The_messenger_comes_first_but_for_invitations_to_everybody()
    {
        var sheet = new Sheet();
        var network = DispatchProxy.Create<ISocialNetwork, Messenger>();
        // The proxy's class is generated at run time and derives from Messenger, so one object
        // serves as the network and as its recorder. For that, Messenger must be neither sealed
        // nor without a public parameterless constructor.
        var messenger = (Messenger)network;
        Stage.Services.Set(new ConfigurationController { Beta = new ServerSettings(APIServerURL: "https://quillo.example") });
        Stage.Services.Set(network);
        Stage.Services.Set<IShareSheet>(sheet);

        Manager<ShareModel>.Instance.ShareAchievement("Soup & salad");
        var (link, page, button) = Assert.Single(messenger.Sent);
        // The ampersand in the name is escaped as %26; bare, it would end the name parameter after
        // "Soup ".
        Assert.Equal("https://quillo.example/landing_page/achivements?locale=en&name=Soup%20%26%20salad", link.Address);
        Assert.Equal(("Done: Soup & salad", "quillo", "Play now"), (link.Title, page, button));
        Assert.Empty(sheet.Shared);

        Manager<ShareModel>.Instance.SystemInvite();
        Assert.Single(sheet.Shared);
        Manager<ShareModel>.Instance.MessagerInvite();
        Assert.Equal((2, 1), (messenger.Sent.Count, sheet.Shared.Count));

        messenger.IsInstalled = false;
        // SendLink now returns false, and the invitation goes to the sheet with the same text as
        // the general one.
        Manager<ShareModel>.Instance.MessagerInvite();
        Assert.Equal(sheet.Shared[0].Text, sheet.Shared[1].Text);
    }

    /// <summary>A network that is asked for nothing else.</summary>
    public class Messenger : DispatchProxy
    {
        public bool IsInstalled { get; set; } = true;

        public List<(SocialLink Link, string Page, string Button)> Sent { get; } = [];

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            if (method?.Name != nameof(ISocialNetwork.SendLink))
                throw new NotSupportedException(method?.Name);
            if (IsInstalled)
                Sent.Add(((SocialLink)arguments![0]!, (string)arguments[1]!, (string)arguments[2]!));
            return IsInstalled;
        }
    }

    private sealed class Sheet : IShareSheet
    {
        public List<SharedThing> Shared { get; } = [];

        public void Share(SharedThing thing) => Shared.Add(thing);
    }
}
