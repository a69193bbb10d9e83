/*
 * Checks that a server error becomes a line in the fly-text window, and that claiming the award of
 * an unknown letter answers false.
 */
using Quillo.Engine.Text;
using Quillo.Game.Social;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Tips;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Social;

public sealed class ServerCMDTests : HomeTest
{
    [Fact]
    public void Trouble_with_the_server_is_told_in_a_line_and_a_letter_that_is_gone_holds_nothing()
    {
        ServerCMD.ShowServerError(ErrorCode.HttpTimeoutError);
        Host.Step();
        var lines = new List<Label>();
        Windows.GetOpenedWindow<UIPublicTextFlyController>()!.Object.CollectInTree(lines);
        Assert.Contains(lines, static line => line.Text.StartsWith("Our server is having a tea break", StringComparison.Ordinal));

        // Assert.False also fails on null, so the answer must have come before ClaimEmailAward
        // returns.
        bool? isMine = null;
        ServerCMD.ClaimEmailAward("gone", answer => isMine = answer);
        Assert.False(isMine);
    }
}
