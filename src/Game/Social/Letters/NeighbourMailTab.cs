using Quillo.Engine.Objects;
using Quillo.Game.Net;

namespace Quillo.Game.Social;

/// <summary>What neighbours have sent. Nobody shows it yet.</summary>
internal sealed class NeighbourMailTab : IMailTab
{
    public IReadOnlyList<string> ChangedEvents { get; } =
        [RefreshFriendMailEvent.EventType, ClaimedFriendGiftEvent.EventType, RepliedFriendGiftEvent.EventType];

    public IReadOnlyList<string> Ids => [];

    public string Substitute => Manager<AccountManager>.Instance.HasBindFacebook ? "MidImage" : "Facebook";

    public void Request()
    {
    }

    public SceneObject AddRow(SceneObject list, string id) => throw new NotSupportedException();
}
