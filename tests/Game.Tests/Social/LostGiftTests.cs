using Quillo.Game.Data.Common;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Social;
using Quillo.Game.Tests.Net;
using Quillo.Game.UI.Badges;
using Quillo.Protocol;
using Quillo.Server;

namespace Quillo.Game.Tests.Social;

public sealed class LostGiftTests : ServerTest
{
    [Fact]
    public void Energy_whose_answer_was_lost_arrives_once_and_no_more_than_a_day_allows()
    {
        var device = StartGame();
        device.Get<GameConfigManager>().GlobalConfig.FBFriendEnergyDailyClaimLimitation = 3;
        Assert.True(device.Login());
        Assert.True(device.Ends(result => device.Get<AccountManager>().BindFacebookWithServer(SignIn("facebook-ada"), result)));
        var friends = device.Get<FBModel>();
        friends.RequestGifts();
        device.Until(() => friends.FBGifts.Count > 0);
        string[] sent = [.. friends.FBGifts.Where(static gift => gift.Value.Gift.GiftStatus == GiftStatus.Sent).Select(static gift => gift.Key)];

        // The server grants it, but what it answers can't be read.
        Server.Faults.Set(ServerFault.Cut);
        friends.ClaimGifts([sent[0]]);
        device.Run(seconds: 15);
        Assert.Equal(0, device.Cook.LastAcceptEnergyCount);
        Server.Faults.Set(ServerFault.None);
        for (var time = 0; time < 2; time++)
        {
            friends.RequestGifts();
            device.Run(seconds: 2);
            Assert.Equal((1, 1), (device.Cook.LastAcceptEnergyCount, device.Cook.Energy));
        }

        // Quick taps: what is on its way counts. The notice that tells of the limit finds no place without windows.
        friends.DebugMeet(Neighbour.All);
        friends.CheckIsNoReadHaveFriendGifts();
        Assert.Equal(friends.FBGifts.Count, Waiting());
        friends.ClaimGifts([sent[1]]);
        friends.ClaimGifts([sent[1], sent[2]]);
        Assert.NotNull(Record.Exception(() => friends.ClaimGifts([sent[3]])));
        device.Run(seconds: 2);
        Assert.Equal(3, device.Cook.LastAcceptEnergyCount);

        // The way to the letter box does not tell of energy that has to wait until tomorrow.
        Assert.Contains(friends.FBGifts.Values, static gift => gift.Gift.GiftStatus == GiftStatus.Sent);
        Assert.Equal(friends.FBGifts.Values.Count(static gift => gift.Gift.GiftStatus == GiftStatus.Asked), Waiting());

        static int Waiting() => Manager<RedPointCenter>.Instance.Get("menu.mailbox.friend");
    }
}
